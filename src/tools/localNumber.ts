export const PHONE_LENGTH = 8;

/** The local digits of a pasted or filled-in phone number, such as "+852 9123 4567"; undefined if it is too long. */
export const localNumber = (text: string): string | undefined => {
  const digits = text.replace(/[^0-9]/g, '').replace(/^852(?=[0-9]{8}$)/, '');
  return digits.length <= PHONE_LENGTH ? digits : undefined;
};
