/*
 * Shows text and button styles side by side, without state. Words come either from a translation
 * key in tx or from children. LONG_TEXT appears once without a line limit and once with
 * numberLines set to 2, so that wrapping and cutting can be compared. In the disabled button the
 * gray background stands after solidBlue in the style array, because the later entry wins;
 * swapped, the button could keep the background of solidBlue.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonRowStyles } from '@/components/sharedStyles';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Texts } from '@/components/text/Texts';
import { Colors } from '@/config/Colors';
import { Section } from './Section';
import { LONG_NAME, LONG_TEXT, PRICE } from './samples';

export const TextSection = () => (
  <Section title="文字與按鈕">
    <ButtonsRow tx="General.emailNotVerified" />
    <ButtonsRow size={Sizes.T2} bold color={Colors.DarkGray} tx="General.selectDistrict" />
    <ButtonsRow color={Colors.DarkGray}>{LONG_TEXT}</ButtonsRow>
    <ButtonsRow color={Colors.gray} size={Sizes.T6} numberLines={2}>
      {LONG_TEXT}
    </ButtonsRow>
    <ButtonsRow strikethrough color={Colors.LightGray} size={Sizes.T6}>
      {PRICE}
    </ButtonsRow>
    <Texts size={Sizes.T6} color={Colors.gray}>
      {LONG_NAME}
    </Texts>
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <Button word="儲存" textColor={Colors.white} style={ButtonRowStyles.solidBlue} />
      <Buttons disabled style={[ButtonRowStyles.solidBlue, { backgroundColor: Colors.LightGray }]}>
        <ButtonsRow color={Colors.white} tx="General.submit" />
      </Buttons>
    </View>
  </Section>
);
