/*
 * Binds the text lookup to the LiveCourse texts for these pages.
 */
import { textsOf } from '@/i18n/Translations';

export const words = textsOf('LiveCourse');
