import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

/** Shows the value that a component has returned. */
export const Result = ({ text }: { text: string }) => (
  <ButtonsRow color={Colors.DarkGray} numberLines={2}>
    {text}
  </ButtonsRow>
);
