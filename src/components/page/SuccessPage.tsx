/*
 * Lays a centred heading and the caller's content over a picture. `SafeScreen` is made transparent
 * because it otherwise paints itself white, also behind the system's bars, and would hide the
 * picture.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { Backdrop } from '@/img/Backdrop';
import { ButtonsRow } from '../text/ButtonsRow';
import { SafeScreen } from './SafeScreen';

interface SuccessPageProps {
  title: string;
  titleSize?: number;
  children: ReactNode;
}

/** A page without a header that tells of a success, on a picture as background. */
export const SuccessPage = ({ title, titleSize = 24, children }: SuccessPageProps) => (
  <Backdrop>
    <SafeScreen backgroundColor={Colors.transparent}>
      <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={styles.content}>
        <ButtonsRow role="heading" bold size={titleSize} color={Colors.TitleGreen} textAlign="center">
          {title}
        </ButtonsRow>
        {children}
      </ScrollView>
    </SafeScreen>
  </Backdrop>
);

/**
 * `flexGrow` stretches short content to the full height, so that it is centred, while longer
 * content can still grow past the screen and scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingVertical: 32, gap: 18, alignItems: 'center', justifyContent: 'center' },
});
