import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { useBackInLayer } from '@/components/layers/openLayers';
import { SheetHeader } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

interface HeaderViewProps {
  title: string;
  /** Called by the arrow and by the phone's back button. Without it, there is no arrow. */
  goBack?: () => void;
}

const HeaderView = ({ title, goBack }: HeaderViewProps) => (
  <SheetHeader
    title={title}
    left={
      goBack && (
        <Buttons aria-label={t('General.back')} style={styles.back} onPress={goBack}>
          <Icon name="btn_arrow_left_blue_green" />
        </Buttons>
      )
    }
  />
);

interface SheetPageProps extends HeaderViewProps {
  button?: TranslationKey;
  /** False greys the button, which still reacts to a tap. */
  isReady?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One page of a sheet that has several: its title bar, its content and its button. */
export const SheetPage = ({
  button = 'General.confirm',
  isReady = true,
  onPress,
  children,
  ...header
}: SheetPageProps) => {
  useBackInLayer(header.goBack);
  return (
    <View style={styles.page}>
      <HeaderView {...header} />
      <View style={styles.content}>{children}</View>
      <View style={styles.foot}>
        <ButtonText
          text={t(button)}
          style={{ backgroundColor: isReady ? Colors.PrimaryGreen : Colors.LightGray }}
          onPress={onPress}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { minHeight: 290 },
  back: { width: 44, height: 50, paddingLeft: 4, justifyContent: 'center' },
  content: { flexGrow: 1, justifyContent: 'center' },
  foot: { paddingTop: 14, paddingBottom: 8, alignItems: 'center' },
});
