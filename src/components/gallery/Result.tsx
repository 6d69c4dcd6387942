import { Colors } from '@/config/Colors';
import { ButtonsRow } from '../text/ButtonsRow';

/** What a component has handed back. */
export const Result = ({ text }: { text: string }) => (
  <ButtonsRow color={Colors.DarkGray} numberLines={2}>
    {text}
  </ButtonsRow>
);
