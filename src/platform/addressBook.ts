import { Contact, requestPermissionsAsync } from 'expo-contacts';

export interface NewContact {
  givenName: string;
  familyName: string;
  phones: { label: string; number: string }[];
}

export type ContactOutcome = 'saved' | 'refused' | 'failed';

/**
 * Writes an entry into the phone's address book, after asking for the permission. No page offers that yet, so the native
 * projects leave the library out (`package.json`), and with it a permission that the stores would ask about.
 */
export const saveContact = async (contact: NewContact): Promise<ContactOutcome> => {
  try {
    if (!(await requestPermissionsAsync()).granted) return 'refused';
    await Contact.create(contact);
    return 'saved';
  } catch (error) {
    console.warn('A contact could not be saved', error);
    return 'failed';
  }
};
