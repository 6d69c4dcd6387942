import { Contact, requestPermissionsAsync } from 'expo-contacts';

export interface NewContact {
  givenName: string;
  familyName: string;
  phones: { label: string; number: string }[];
}

export type ContactOutcome = 'saved' | 'refused' | 'failed';

/**
 * Adds an entry to the phone's address book, after asking for permission. No page offers this yet. So the library is
 * left out of the native projects (`package.json`), and with it a permission that the app stores would ask about.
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
