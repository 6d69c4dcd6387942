/*
 * Shows the instruments and languages a tutor teaches, with their certificates. Skills does the
 * work for both: it lists what is held, opens the picker and offers the upload, while Instruments
 * and Languages say where the list is stored, and Instruments adds a grade stepper. Everything is
 * tied together by slot: the same index leads to the skill, its certificate, its status and its
 * grade, so a list must keep its empty places.
 */
import { type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ModalLanguageList, ModalMusicList, type SkillPickerHandle } from '@/components/pickers/SkillPickers';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Tooltip } from '@/components/text/Tooltip';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { isCertVerified, SKILL_CERTS, UNDER_REVIEW } from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import { Action, Line, Share } from '../editor/Form';
import { withInstruments, withSlot } from './educationRules';
import { Group, type GroupProps, Stepper } from './parts';

const text = textsOf('Tab4_Tutor.EducationFileView');

/**
 * The keys are also used to look up SKILL_CERTS and the group's title text, so a further kind
 * needs an entry in both.
 */
const KINDS = {
  music: {
    Picker: ModalMusicList,
    title: 'TutorMusicEditPage.selectInst',
    nameOf: (id: string) => PreLoadDataManager.getInstrumentData(id),
  },
  language: {
    Picker: ModalLanguageList,
    title: 'TutorLanguageEditPage.selectLan',
    nameOf: (id: string) => PreLoadDataManager.getLanguageData(id),
  },
} as const;

interface SkillsProps extends GroupProps {
  kind: keyof typeof KINDS;
  /**
   * Ids by slot, where "" marks an empty one.
   */
  held?: string[];
  onChange: (held: string[]) => void;
  /**
   * Draws the control at the end of a line; languages go without it.
   */
  grade?: (slot: number, name: string) => ReactNode;
}

/** Up to two instruments or languages. */
const Skills = ({ tutor, kind, held = [], onChange, grade, uploadButton }: SkillsProps) => {
  const picker = useRef<SkillPickerHandle>(null);
  const { Picker, nameOf } = KINDS[kind];
  // The position in this list is the slot number that statuses, isKept and held share.
  const certs = SKILL_CERTS[kind];
  const statuses = certs.map((cert) => tutor.CertDetail?.[cert]?.status);
  // A slot with a certificate keeps what it holds, or the review would confirm something else.
  const isKept = certs.map(
    (cert, slot) => isCertVerified(tutor.CertDetail, cert) || statuses[slot] === UNDER_REVIEW,
  );
  // The first slot that may still change. For isKept [true, false] it is 1; if all slots are kept
  // it is -1, and the edit button disappears.
  const free = isKept.indexOf(false);

  // If one slot is kept, a single pick fills the other. With free = 1, held[0] is passed as
  // otherValue and withSlot puts the new id in place 1. The expression 1 - free relies on there
  // being exactly two slots. If none is kept, the whole list is chosen anew, with at most one
  // entry per certificate.
  const choose = () => {
    const title = t(KINDS[kind].title);
    picker.current?.openModal(
      isKept.includes(true)
        ? { title, otherValue: held[1 - free], setValue: (id: string) => onChange(withSlot(held, free, id)) }
        : {
            title,
            isMultiSelect: true,
            maxSize: certs.length,
            value: held.filter(Boolean),
            setValue: onChange,
          },
    );
  };

  // Leaves out certificates of empty slots: held ["", "x"] keeps only the second certificate.
  const heldCerts = certs.filter((_, slot) => held[slot]);
  // An empty slot draws nothing but still counts in the index, so the status and grade of the next
  // one stay right.
  return (
    <Group title={text(kind)}>
      {held.map((id, slot) =>
        id ? (
          <Line key={id}>
            <ButtonsRow bold size={Sizes.T6} color={Colors.DarkGray}>
              {nameOf(id)}
            </ButtonsRow>
            <VerificationBadge status={statuses[slot]} />
            <Share />
            {grade?.(slot, nameOf(id))}
          </Line>
        ) : null,
      )}
      <Line>
        {free >= 0 && (
          <Action icon="btn_pencil_blue_green" text={text('editSubject')} of={text(kind)} onPress={choose} />
        )}
        <Share />
        {heldCerts.length > 0 && uploadButton(heldCerts, text(kind))}
      </Line>
      <Picker ref={picker} />
    </Group>
  );
};

export const Instruments = (props: GroupProps) => {
  const { tutor, edit } = props;
  const music = tutor.Music_Tutor_Info;
  // Reads and writes music.level at the slot of the instrument. withSlot fills the places before
  // it if the list of grades is shorter.
  const grade = (slot: number, name: string) => {
    const cert = SKILL_CERTS.music[slot];
    const level = music?.level?.[slot];
    // Looked up only if there is a level, because the same method without an id supplies the full
    // list of steps below.
    const levelName = level ? PreLoadDataManager.getMusicLevelData(level) : '';
    return (
      <Stepper
        label={name}
        steps={PreLoadDataManager.getMusicLevelData().map(({ id }) => id)}
        value={level}
        isLocked={cert !== undefined && isCertVerified(tutor.CertDetail, cert)}
        onChange={(id) => edit({ Music_Tutor_Info: { ...music, level: withSlot(music?.level, slot, id) } })}
      >
        {level ? (
          <Tooltip label={levelName} text={levelName}>
            <ButtonsRow
              bold
              size={Sizes.T7}
              color={Colors.Trousers}
              numberLines={1}
              viewStyles={styles.level}
            >
              {levelName}
            </ButtonsRow>
          </Tooltip>
        ) : undefined}
      </Stepper>
    );
  };
  // A new list goes through withInstruments, so the grades move along with their instruments.
  return (
    <Skills
      {...props}
      kind="music"
      held={music?.instrument}
      grade={grade}
      onChange={(list) => edit({ Music_Tutor_Info: withInstruments(music, list) })}
    />
  );
};

/**
 * Spreading info keeps its other fields when the list of languages is replaced.
 */
export const Languages = (props: GroupProps) => {
  const info = props.tutor.Language_Tutor_Info;
  return (
    <Skills
      {...props}
      kind="language"
      held={info?.language}
      onChange={(language) => props.edit({ Language_Tutor_Info: { ...info, language } })}
    />
  );
};

const styles = StyleSheet.create({ level: { maxWidth: 88 } });
