/*
 * Draws the answers on one-to-one or group lessons, the place of the lesson, its area and its
 * street. Buttons write straight to the form, while size, area and street are asked in sheets that
 * hand back a value when they are done. Choosing a mode or a place goes through withMode or
 * withPlace on the held form, because such a choice is more than a plain field change. The
 * platform decides which modes and places are offered.
 */
import { useRef } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { ModalSlider, type ModalSliderHandle } from '@/components/pickers/ModalSlider';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { LessonMode, LessonPlace } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { deviceOS } from '@/platform/device';
import { groupDialog, InfoButton, OnlineLessonsLink } from '../explanations';
import { ModalPlaceInput } from '../place/ModalPlaceInput';
import { FormRow, PickerLine, Spaced, TypedText } from './FormRow';
import { withMode, withPlace } from './formState';
import { logTap, type RowProps, tapEvent } from './useForm';

/** On an iPhone, the form offers online lessons to nobody, and groups only if it was opened for one. */
const offersAll = () => deviceOS() !== 'ios';

interface ModeRowProps extends RowProps {
  /** True if only the group's size can be changed. */
  isGroupOnly: boolean;
  /** True if the page that opened the form asked for a group. */
  isForGroup: boolean;
}

/** One-to-one or a group, and its size. */
export const ModeRow = ({ page, form, change, update, isGroupOnly, isForGroup }: ModeRowProps) => {
  const sheet = useRef<ModalSliderHandle>(null);
  const size = `${form.mode3}${t('Case.groupppl')}`;
  // Passes the current size at each opening, so the slider starts from the form's value. A group
  // has 2 to 7 students.
  const askSize = () =>
    sheet.current?.openModal({ minimumValue: 2, maximumValue: 7, step: 1, value: form.mode3 });
  // Choosing a group leads straight on to the question of its size; one-to-one ends with the
  // update.
  const onModeTwoClicked = (mode2: number) => {
    logTap('Mode_Two', { mode2 });
    update((held) => withMode(held, mode2));
    if (mode2 === LessonMode.group) askSize();
  };
  // Evaluates to false for one-to-one, so the size can be seen and tapped just while a group is
  // chosen.
  const sizeButton = form.mode2 === LessonMode.group && (
    <Buttons hitSlop={12} onPress={askSize}>
      <ButtonsRow size={Sizes.T5} color={Colors.Logo}>
        {size}
      </ButtonsRow>
    </Buttons>
  );
  // The slider sheet stands outside the two branches because both open it through the same ref:
  // the picker line if only the size can change, the size button and the mode buttons otherwise.
  // On an iPhone the group button stays in the list if isForGroup is true.
  return (
    <FormRow>
      {isGroupOnly ? (
        <PickerLine label={t('Case.groupSize2')} value={size} onPress={askSize} />
      ) : (
        <Spaced>
          <LabelValueRow
            label={t('Case.tutorialmode')}
            hint={<InfoButton page={page} event={tapEvent('Tutor_Mode')} dialog={groupDialog()} />}
            value={sizeButton}
          />
          <ButtonsSelectRow
            data={PreLoadDataManager.getTutorialModelTwo().filter(
              ({ id }) => offersAll() || isForGroup || id !== LessonMode.group,
            )}
            value={form.mode2}
            onPress={onModeTwoClicked}
          />
        </Spaced>
      )}
      <ModalSlider
        ref={sheet}
        isHideCancel
        title={t('Case.self2')}
        prefix={t('Case.num')}
        suffix={t('Case.ppl')}
        setValue={(mode3) => change({ mode3 })}
      />
    </FormRow>
  );
};

/**
 * Where online lessons are not offered, both their button and the link about them are left out.
 * The other places stay in the order of the preloaded list.
 */
export const MethodRow = ({ page, form, update }: RowProps) => (
  <FormRow>
    <Spaced>
      <LabelValueRow label={t('Case.tutorialMethod')} />
      <ButtonsSelectRow
        data={PreLoadDataManager.getTutorialModelOne().filter(
          ({ id }) => offersAll() || id !== LessonPlace.online,
        )}
        value={form.mode1}
        onPress={(mode1) => {
          logTap('Mode_One', { mode1 });
          update((held) => withPlace(held, mode1));
        }}
      />
      {offersAll() && <OnlineLessonsLink page={page} event={tapEvent('Online_Tutor')} />}
    </Spaced>
  </FormRow>
);

/**
 * The form holds the area as a list of ids, and the line shows the name of the first one.
 */
export const AreaRow = ({ form, change }: RowProps) => {
  const picker = useRef<ModalLocationListHandle>(null);
  const open = () =>
    picker.current?.openModal({
      title: t('Case.selectArea'),
      setValue(address) {
        // An empty choice leaves the form as it was, so an area once set can be replaced here but
        // not cleared.
        if (address.length === 0) return;
        logTap('Location', { address });
        // Gives the form a list of its own instead of the picker's.
        change({ address: [...address] });
      },
    });
  return (
    <FormRow>
      <PickerLine
        label={t('Case.tutorialarea')}
        value={PreLoadDataManager.getAddressName(form.address[0])}
        onPress={open}
      />
      <ModalLocationList ref={picker} createCase />
    </FormRow>
  );
};

/**
 * The note about the student's home appears if there is an address but the lesson is held
 * elsewhere. The sheet trims its text, so an entry of spaces arrives as '' and keeps the note
 * hidden.
 */
export const StreetRow = ({ form, change }: RowProps) => (
  <FormRow>
    <ModalPlaceInput
      button={
        <TypedText icon="icn_location_gray" text={form.detailAddress} placeholder={t('Case.areatitle')} />
      }
      title={t('Case.areatitle')}
      placeholder={t('Case.areaexp')}
      address={form.detailAddress}
      coordinates={form.addressCoordinate}
      setValue={(detailAddress, addressCoordinate) => {
        logTap('LocationDetail');
        // Both fields change together, or the form could briefly pair a new street with the
        // coordinates of the former one.
        change({ detailAddress, addressCoordinate });
      }}
    />
    {form.detailAddress !== '' && form.mode1 !== LessonPlace.studentHome && (
      <Spaced>
        <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} tx="Tab2_Student.CreateCase.homeOnly" />
      </Spaced>
    )}
  </FormRow>
);
