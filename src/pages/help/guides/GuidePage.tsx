/*
 * Builds the common frame of the guides and the pieces their rows are made of. GuidePage draws the
 * picture, the button to leave, the rows and an optional foot in one scrolling page. It provides
 * the accent colour through a context, so GuideText and GuideStep take it without a prop, however
 * deep they stand. TutorGuidePage wraps this frame and adds the links to the other guides.
 */
import { createContext, type ReactNode, use } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { SafeScreen } from '@/components/page/SafeScreen';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { showCaseList } from '@/managers/targets';
import { type GuideLink, GuideTiles, type TutorGuide } from '@/marketplace/case/guides/GuideTiles';
import { GuidePicture, type GuideSigns } from './GuidePicture';

/** The colour of a guide's texts and numbers. */
const Accent = createContext<string>(Colors.Logo);

/**
 * What a guide chooses for itself. TutorGuidePage passes these on to GuidePage unchanged, apart
 * from the children, to which it adds a closing title.
 */
interface GuideLook {
  accent: string;
  signs: GuideSigns;
  children: ReactNode;
}

/** The frame of a guide: the picture with the button to leave, and the rows. */
export const GuidePage = ({
  accent,
  signs,
  onClose,
  foot,
  children,
}: GuideLook & { onClose: () => void; foot?: ReactNode }) => (
  <SafeScreen>
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <GuidePicture accent={accent} signs={signs} />
      <Buttons
        aria-label={t('General.back')}
        viewStyles={styles.closePlace}
        style={[styles.close, { backgroundColor: accent }]}
        onPress={onClose}
      >
        <Icon name="btn_arrow_left_white" size={20} />
      </Buttons>
      <Accent value={accent}>
        <View style={styles.rows}>{children}</View>
      </Accent>
      {foot}
    </ScrollView>
  </SafeScreen>
);

/**
 * Keyed by TutorGuide, so a guide added to that type doesn't compile until it has its links here.
 * A guide must not list itself.
 */
const LINKS: Record<TutorGuide, GuideLink[]> = {
  TutorMatchFlowInstruction: [
    ['TutorTeachingInstruction', 'ApplyStep'],
    ['TutorFeeInstruction', 'BusinessModel'],
    ['TutorPlatformInstruction', 'TutorRules'],
  ],
  TutorFeeInstruction: [
    ['TutorTeachingInstruction', 'ApplyStep'],
    ['TutorMatchFlowInstruction', 'BusinessModel'],
    ['TutorPlatformInstruction', 'TutorRules'],
  ],
  TutorPlatformInstruction: [
    ['TutorTeachingInstruction', 'ApplyStep'],
    ['TutorMatchFlowInstruction', 'BusinessModel'],
    ['TutorFeeInstruction', 'TutorRules'],
  ],
  TutorTeachingInstruction: [
    ['TutorMatchFlowInstruction', 'ApplyStep'],
    ['TutorFeeInstruction', 'TutorRules'],
    ['TutorPlatformInstruction', 'BusinessModel'],
  ],
};

/** Ends with links to the three other guides. Every way back leads to the list of cases. */
export const TutorGuidePage = ({ guide, children, ...look }: GuideLook & { guide: TutorGuide }) => {
  // The phone's back button needs its own hook, since onClose only serves the button on the
  // picture. Both must get the same target, or the two ways back would part.
  useHardwareBack(showCaseList, 'whileOpen');
  return (
    <GuidePage {...look} onClose={showCaseList} foot={<GuideTiles links={LINKS[guide]} />}>
      {children}
      <GuideText kind="title">{t(`Tab1_Tutor.${guide}.otherContent`)}</GuideText>
    </GuidePage>
  );
};

/**
 * The accent comes after the kind in the style list, so it decides the colour whatever the kind
 * sets. Only a title is announced as a heading. The text has to stand inside GuidePage to get the
 * guide's accent; elsewhere the context gives Colors.Logo.
 */
export const GuideText = ({
  kind = 'plain',
  children,
}: {
  kind?: keyof typeof kinds;
  children: ReactNode;
}) => (
  <Text role={kind === 'title' ? 'heading' : undefined} style={[kinds[kind], { color: use(Accent) }]}>
    {children}
  </Text>
);

/** A numbered row. A plain text in it is bold. */
export const GuideStep = ({ number, children }: { number: string; children: ReactNode }) => (
  <View style={styles.step}>
    <View style={[styles.badge, { backgroundColor: use(Accent) }]}>
      <Text style={styles.number}>{number}</Text>
    </View>
    <View style={styles.beside}>
      {typeof children === 'string' ? <GuideText kind="strong">{children}</GuideText> : children}
    </View>
  </View>
);

/**
 * The line height of plain grows with its font size, while airy has the same size with a fixed 24.
 */
const kinds = StyleSheet.create({
  title: { marginTop: 8, fontSize: Sizes.T0, fontWeight: 'bold' },
  strong: { fontSize: Sizes.T4, lineHeight: 24, fontWeight: 'bold' },
  plain: { fontSize: Sizes.T6, lineHeight: 1.5 * Sizes.T6 },
  airy: { fontSize: Sizes.T6, lineHeight: 24 },
});

/**
 * The leave button lies over the picture and scrolls away with it. Its icon of 20 with a padding
 * of 10 on each side makes 40, so the radius of 20 gives a circle.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  closePlace: { position: 'absolute', top: 20, left: 20 },
  close: { padding: 10, borderRadius: 20 },
  rows: { padding: 20, gap: 16 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { width: 32, height: 32, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: Sizes.T4, color: Colors.white },
  beside: { flex: 1 },
});
