import { item, lookup, type ReferenceItem } from './lookup';

/** The names of those certificates whose key isn't the name itself. */
const certificates: readonly ReferenceItem[] = [
  item('High_School', 'Tab4_Tutor.ModalExam.secID'),
  item('University', 'Tab4_Tutor.ModalExam.uniID'),
  { id: 'GCEAL', name: 'GCE(AL)' },
  item('Music_Instrument', 'TutorMusicEditPage.instrument'),
  item('Music_Instrument_II', 'TutorMusicEditPage.instrument_ii'),
  item('Language', 'TutorLanguageEditPage.language'),
  item('Language_II', 'TutorLanguageEditPage.language_ii'),
];

/** The name of a certificate by its key. */
export const getExamTypeLabel = (key: string): string => lookup(certificates, key, 'name');
