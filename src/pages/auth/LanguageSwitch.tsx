/*
 * Shows one button for each language; a tap switches the language and then tells the page to
 * redraw.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Text } from '@/components/text/Text';
import { BRAND } from '@/config/Colors';
import { switchLanguage } from '@/marketplace/account/switchLanguage';

/**
 * `id` is what `switchLanguage` gets. The labels are fixed texts, not translations, so each stays
 * readable whichever language is on.
 */
const LANGUAGES = [
  { id: 'zh_hk', label: '繁' },
  { id: 'en', label: 'EN' },
];

/** Changes the app's language; `onSwitch` draws the page anew. */
export const LanguageSwitch = ({ onSwitch }: { onSwitch: () => void }) => {
  const switchLan = (language: string) => {
    // Has to come before `onSwitch`, or the page would be redrawn with the old texts.
    switchLanguage(language);
    onSwitch();
  };
  return (
    <View style={styles.row}>
      {LANGUAGES.map(({ id, label }) => (
        <Buttons key={id} style={styles.language} onPress={() => switchLan(id)}>
          <Text style={styles.label}>{label}</Text>
        </Buttons>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  language: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  label: { color: BRAND },
});
