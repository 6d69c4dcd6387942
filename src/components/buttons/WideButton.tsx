import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { getRelativelyHeight, getRelativelyWidth } from '@/tools/layout';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';
import { Buttons } from './Buttons';

/**
 * The button's colours: green for moving money, orange for applying for a case, grey for what can't be done any more.
 */
const faces = {
  btn_rectangle_green: Colors.PrimaryGreen,
  btn_rectangle_orange: Colors.SecondaryOrange,
  btn_rectangle_gray: Colors.LightGray,
} as const;

export interface WideButtonProps {
  buttonType?: keyof typeof faces;
  buttonText?: string;
  onClick?: () => void;
  /** Space above and below, for a screen as wide as the design's. 0 gives the usual space too. */
  marginTop?: number;
  marginBottom?: number;
}

const MARGIN = 10;

const Button = ({ buttonType, buttonText, onClick, marginTop, marginBottom }: WideButtonProps) => (
  <View
    style={{
      alignItems: 'center',
      marginTop: getRelativelyHeight(marginTop || MARGIN),
      marginBottom: getRelativelyHeight(marginBottom || MARGIN),
    }}
  >
    <Buttons style={[styles.face, buttonType && { backgroundColor: faces[buttonType] }]} onPress={onClick}>
      <Texts size={Sizes.T4} color={Colors.White}>
        {buttonText}
      </Texts>
    </Buttons>
  </View>
);

/** The wide button on pages about money and cases. */
export const WideButton = memo(Button);

const styles = StyleSheet.create({
  face: {
    width: getRelativelyWidth(280),
    height: 45,
    paddingHorizontal: 16,
    borderRadius: Sizes.selectorRadius,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
