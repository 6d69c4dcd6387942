/*
 * Draws the shared pieces of the education tab: a titled group below a line, the badge of one
 * certificate, and a stepper that moves along a list of grades. The stepper keeps no state. It
 * finds the neighbours of the value it was given and reports the tapped one through `onChange`, so
 * the display moves on only when the caller passes the new value back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import type { CertKey, TutorRecord } from '@/net/records';
import type { Editing } from '../editor/useEditorTab';
import type { Certified } from './educationRules';

export interface GroupProps extends Editing {
  uploadButton: (keys: readonly CertKey[], of: string) => ReactNode;
}

export interface Lockable {
  /** True for what a verified certificate proves, until a new one is sent in. */
  isLocked: (field: Certified) => boolean;
}

/** A group of the education tab, below a line. */
export const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <ProfileSection title={title}>{children}</ProfileSection>
  </View>
);

/**
 * Draws nothing while the record has no `CertDetail`. Once it has, a certificate without an entry
 * still gets a badge, with an undefined status.
 */
export const CertBadge = ({ tutor: { CertDetail }, cert }: { tutor: TutorRecord; cert: CertKey }) =>
  CertDetail && <VerificationBadge status={CertDetail[cert]?.status} />;

interface StepperProps {
  label: string;
  /** From the lowest to the highest, unless `isBestFirst`. */
  steps: readonly string[];
  isBestFirst?: boolean;
  value?: string | null;
  /** Shown instead of the value. */
  children?: ReactNode;
  /**
   * Takes both arrows away instead of greying them out; the value stays visible.
   */
  isLocked: boolean;
  onChange: (value: string) => void;
}

/** A grade between two arrows. Without one, the first tap selects the best grade or, elsewhere, the second step. */
export const Stepper = ({ label, steps, isBestFirst, value, children, isLocked, onChange }: StepperProps) => {
  // A value that is absent or not among the steps gives -1, so `before` is undefined and its arrow
  // is disabled.
  const place = steps.indexOf(value ?? '');
  // With steps A, B, C and the value B, `place` is 1 and the neighbours are A and C. Without a
  // value, a best-first list offers A (-1 + 1 = 0) and any other list offers B (0 + 1 = 1). Past
  // either end the neighbour is undefined.
  const [before, after] = [steps[place - 1], steps[isBestFirst ? place + 1 : Math.max(0, place) + 1]];
  // One icon serves both directions, mirrored for `lower`. In a best-first list the lower grade
  // comes later, which is why the calls below swap `before` and `after`.
  const arrow = (word: 'lower' | 'raise', next?: string) =>
    !isLocked && (
      <Buttons
        aria-label={t(`Tab4_Tutor.EducationFileView.${word}`, { name: label })}
        disabled={!next}
        style={[styles.arrow, word === 'lower' && styles.turned]}
        onPress={() => next && onChange(next)}
      >
        <Icon name="btn_arrow_right_grey" size={18} color={next ? Colors.Logo : Colors.TooLightGray} />
      </Buttons>
    );
  return (
    <View style={styles.stepper}>
      {arrow('lower', isBestFirst ? after : before)}
      <View style={styles.value}>
        {children ?? (
          <ButtonsRow bold size={Sizes.T5} color={Colors.Trousers}>
            {value}
          </ButtonsRow>
        )}
      </View>
      {arrow('raise', isBestFirst ? before : after)}
    </View>
  );
};

const styles = StyleSheet.create({
  group: { paddingTop: 20, borderTopWidth: 1, borderColor: Colors.horizontalDivider },
  stepper: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: Colors.Background1,
  },
  arrow: { width: 34, height: 38, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ scaleX: -1 }] },
  value: { minWidth: 38, maxWidth: 96, paddingHorizontal: 4, alignItems: 'center' },
});
