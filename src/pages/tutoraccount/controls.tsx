/*
 * Small controls for forms: a switch, a tick, an icon button and a section whose heading opens a
 * picker. They hold no state; the parent passes the current values and gets changes and presses
 * through callbacks. ChoiceSection builds its heading from Filled and a link of its own.
 */
import type { ReactNode } from 'react';
import { Switch } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';

interface ToggleProps {
  label: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
}

/**
 * The switch shows the value it is given, so onChange has to lead to a new value or it goes back
 * to the old position.
 */
export const Toggle = ({ label, value, disabled, onChange }: ToggleProps) => (
  <Switch
    aria-label={label}
    value={value}
    disabled={disabled}
    trackColor={{ true: Colors.Logo, false: Colors.TooLightGray }}
    thumbColor={Colors.white}
    onValueChange={onChange}
  />
);

/**
 * When false, this returns false itself, which React renders as nothing.
 */
export const Filled = ({ when }: { when: boolean }) => when && <Icon name="icon_green_tick" size={16} />;

/**
 * The icon has no text, so the label is what a screen reader announces.
 */
export const IconButton = ({
  label,
  icon,
  onPress,
}: {
  label: string;
  icon: IconName;
  onPress: () => void;
}) => (
  <Buttons aria-label={label} hitSlop={10} onPress={onPress}>
    <Icon name={icon} size={22} />
  </Buttons>
);

interface ChoiceSectionProps {
  title: string;
  hasChoice: boolean;
  /** False while more has to be chosen. By default, any choice is enough. */
  isFilled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A heading with a link that opens the picker. */
export const ChoiceSection = ({
  title,
  hasChoice,
  isFilled = hasChoice,
  onPress,
  children,
}: ChoiceSectionProps) => {
  // The word follows hasChoice and the tick follows isFilled: with a choice made but more needed,
  // the link says "change" and the tick is missing.
  const word = t(hasChoice ? 'General.change' : 'General.pleaseSelect');
  // The title is part of the spoken label because the word alone would be the same in several
  // sections.
  const link = (
    <Buttons aria-label={`${word} ${title}`} hitSlop={10} onPress={onPress}>
      <ButtonsRow
        size={Sizes.T6}
        color={hasChoice ? Colors.TitleGreen : Colors.NotificationRed}
      >{`${word} >`}</ButtonsRow>
    </Buttons>
  );
  return (
    <ProfileSection title={title} mark={<Filled when={isFilled} />} aside={link}>
      {children}
    </ProfileSection>
  );
};
