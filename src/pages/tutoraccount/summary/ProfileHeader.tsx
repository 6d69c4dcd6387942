/*
 * Draws the top of the account tab: a plain placeholder for guests, and for tutors the picture,
 * nickname, edit button and figures. Id and nickname come from the session and don't wait for a
 * load, while the sex and the figures need the tutor record, which may still be undefined. A tap
 * on the picture opens the selector of PictureUpload through a ref. A tap on the edit button ends
 * in editProfile, which opens the editor with the state of the profile.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import type { PageHandle } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import { PictureUpload } from '@/marketplace/account/PictureUpload';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import type { TutorRecord } from '@/net/records';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { getRelativelyWidth } from '@/tools/layout';
import { responseText } from './headerTexts';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');

const AVATAR = 68;

/**
 * A completed profile passes type 0 without reading storage. Otherwise type is the stored
 * progress, or 0 if none is stored: a stored 3 gives type 3.
 */
const editProfile = async (completedProfile?: boolean) => {
  const type = completedProfile ? 0 : ((await ownValues.get<number>(StorageKeys.profileProgress)) ?? 0);
  navigate('TutorEditProfilePage', { from: 'AccountSummary', type, completedProfile });
};

export const GuestHeader = () => (
  <View style={styles.header}>
    <Avatar size={AVATAR} />
    <Name name={t('General.visitor')} />
  </View>
);

export const ProfileHeader = ({ page, tutor }: { page: PageHandle; tutor?: TutorRecord }) => {
  const picker = useRef<ModalSelectorHandle>(null);
  // Passing now itself makes React call it once, on mount. The avatar then gets the same time on
  // each redraw until the header mounts again.
  const [time] = useState(now);
  /** The record decides whether the editor shows steps or tabs, so an early tap loads it first. */
  const edit = async () => {
    AnalyticsManager.logEvent('C_Tutor_Account_Edit_Profile');
    // A record that is already loaded is used as it is. Otherwise submit may give back nothing,
    // and the check below then leaves the tutor on this page.
    const record = tutor ?? (await page.submit(() => loadTutorFields(['CompletedProfile'])))?.value;
    if (record) await editProfile(record.CompletedProfile);
  };
  const openImagePicker = () => {
    AnalyticsManager.logEvent('C_Tutor_Account_Icon_Upload');
    // The ref is null until PictureUpload has mounted; a tap before that is logged and does
    // nothing more.
    picker.current?.openModal();
  };
  return (
    <View style={styles.header}>
      <Buttons aria-label={text('uploadimg')} onPress={openImagePicker}>
        <Avatar id={AppStatusManager.getId()} sex={tutor?.Sex} size={AVATAR} time={time} />
      </Buttons>
      <View style={styles.middle}>
        <Name name={AppStatusManager.getNickName() ?? ''} />
        <Buttons viewStyles={styles.start} style={styles.edit} hitSlop={8} onPress={edit}>
          <ButtonsRow size={Sizes.T8} color={Colors.TitleGreen}>
            {text('editProfile')}
          </ButtonsRow>
        </Buttons>
      </View>
      {tutor && <Figures tutor={tutor} />}
      <PictureUpload ref={picker} title={text('uploadimg')} />
    </View>
  );
};

const Name = ({ name }: { name: string }) => (
  <ButtonsRow bold role="heading" size={Sizes.T1} color={Colors.DarkGray} numberLines={1}>
    {name}
  </ButtonsRow>
);

/**
 * A missing or zero Rank shows as -- and without a count; a Rank of 4.5 with a RankCount of 12
 * shows as 4.50 and (12). A missing pass count shows as 0.
 */
const Figures = ({ tutor: { Rank, RankCount, ResponseTime, SignInInfo } }: { tutor: TutorRecord }) => (
  <View style={styles.figures}>
    <View style={styles.rating}>
      <ButtonsRow bold size={Sizes.T3} color={Colors.DarkGray}>
        {Rank ? Rank.toFixed(2) : '--'}
      </ButtonsRow>
      <Text style={styles.star}>★</Text>
      {Rank ? <Small words={`(${RankCount ? Math.round(RankCount) : ''})`} /> : null}
    </View>
    <Small words={responseText(ResponseTime)} />
    <Small words={`Tevrin Pass: ${SignInInfo?.tevrinPass ?? 0}`} />
  </View>
);

/**
 * Empty words draw nothing, so a tutor without a response time gets no blank line in the column of
 * figures.
 */
const Small = ({ words }: { words: string }) =>
  words ? (
    <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
      {words}
    </ButtonsRow>
  ) : null;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 20,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
  },
  middle: { flex: 1, gap: 6 },
  start: { alignSelf: 'flex-start' },
  edit: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: Colors.Logo,
    borderRadius: 13,
  },
  figures: { alignItems: 'flex-end', gap: 2 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  star: { fontSize: Sizes.T4, color: Colors.orange },
});
