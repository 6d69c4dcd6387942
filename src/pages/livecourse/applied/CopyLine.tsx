import { Buttons } from '@/components/buttons/Buttons';
import { showToast } from '@/components/dialogs/showToast';
import { Colors } from '@/config/Colors';
import { copyText } from '@/platform/clipboard';
import { Line } from '../common/Line';
import { words } from '../common/words';

export const copyWithToast = async (text: string): Promise<void> => {
  if (await copyText(text)) showToast(words('copied'));
};

interface CopyLineProps {
  label?: string;
  value?: string;
  onCopy: (value: string) => void;
}

/** A link, number or password. A tap copies it. */
export const CopyLine = ({ label, value = '', onCopy }: CopyLineProps) => (
  <Buttons hitSlop={4} onPress={() => onCopy(value)}>
    <Line>
      {label}
      <Line color={Colors.darkBlue} style={{ textDecorationLine: 'underline' }}>
        {value}
      </Line>
    </Line>
  </Buttons>
);
