/*
 * Lays out a page in the brand colour, with its question as a bold white heading above whatever
 * children the caller passes; it keeps no state and hands the caller's page handle straight on to
 * Page.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '@/components/page/Page';
import type { PageHandle } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';

/**
 * The header takes the same colour as the page below and has no border, so the two look like one
 * surface.
 */
const HEADER = {
  border: false,
  headerBackground: BRAND,
  isShowCrossButton: true,
  backButtonTintColor: Colors.white,
};

interface InvitationPageProps {
  page: PageHandle;
  question: string;
  children: ReactNode;
}

/** The frame of a page on which the student invites a tutor. */
export const InvitationPage = ({ page, question, children }: InvitationPageProps) => (
  <Page page={page} header={HEADER} backgroundColor={BRAND}>
    <ButtonsRow role="heading" bold size={24} color={Colors.white} viewStyles={styles.question}>
      {question}
    </ButtonsRow>
    {children}
  </Page>
);

const styles = StyleSheet.create({ question: { paddingHorizontal: 30, paddingVertical: 16 } });
