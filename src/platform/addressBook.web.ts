import type { ContactOutcome, NewContact } from './addressBook';
import { recordCall } from './outsideCalls';
import { isRefused } from './refusedPermissions.web';

/** A browser has no address book, so the entry is only recorded. */
export const saveContact = async (contact: NewContact): Promise<ContactOutcome> => {
  if (isRefused('contacts')) return 'refused';
  recordCall('addressBook', 'save', contact);
  return 'saved';
};
