import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

/** What a component has handed back. */
export const Result = ({ text }: { text: string }) => (
  <ButtonsRow color={Colors.DarkGray} numberLines={2}>
    {text}
  </ButtonsRow>
);
