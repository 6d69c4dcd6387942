/*
 * Shows text and button components with fixed samples, so that sizes, colours and long content can
 * be compared. It has no state and takes no props.
 */
import { View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Button } from '../buttons/Button';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonRowStyles } from '../sharedStyles';
import { ButtonsRow } from '../text/ButtonsRow';
import { Texts } from '../text/Texts';
import { Section } from './Section';
import { LONG_NAME, LONG_TEXT, PRICE } from './samples';

/**
 * The samples with `tx` pass a translation key, the others their text as children. The same long
 * text comes once without and once with a limit of two lines. In the disabled button the grey must
 * follow the shared style, because the later entry of a style array wins.
 */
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
