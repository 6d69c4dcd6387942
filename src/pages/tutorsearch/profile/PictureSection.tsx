/*
 * Renders the head of a profile: picture, name, education, verified certificates, response time
 * and a row of small buttons. The facts come from the tutor record, which may still be empty while
 * it loads, so each part copes with missing fields or leaves itself out. The favourite state is
 * read and changed through the favourites module, while each media button keeps for itself whether
 * its player is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Tooltip } from '@/components/text/Tooltip';
import { BRAND, Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon, type IconProps } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { Avatar } from '@/marketplace/account/Avatar';
import { toggleFavourite, useIsFavourite } from '@/marketplace/tutor/favourites';
import {
  institutionName,
  isCertVerified,
  isNameVerified,
  offeredMedia,
} from '@/marketplace/tutor/tutorFacts';
import { now } from '@/platform/clock';
import { ModalMediaPlayer } from './ModalMediaPlayer';
import type { ShownTutor } from './profileRules';
import { getResponse, getResponseTime } from './responseTime';

const PICTURE = 112;
/**
 * Ink of the small buttons that are not switched on; those that are use white on the brand colour.
 */
const QUIET_INK = '#627674';

interface PictureSectionProps {
  tutor: ShownTutor;
  /**
   * Passed separately, because the fields of ShownTutor include no name.
   */
  name: string;
  params: TutorInfoParams;
}

/**
 * Gives the lines below the name. Empty ones are dropped, so a tutor without a major gets one line
 * instead of a blank second one.
 */
const educationLines = (tutor: ShownTutor): string[] => {
  const { Education_level, UniversityLevel, Major = '' } = tutor;
  // For these two levels the name of the level is the only line; institution, year and major are
  // not looked at.
  if (Education_level === 'DSE' || Education_level === 'HS')
    return [PreLoadDataManager.getEducationLevelData(Education_level, true)];
  // Without a UniversityLevel the year is empty, and the trim below removes the space left behind
  // the institution. If both are empty, the line itself disappears.
  const year = UniversityLevel ? PreLoadDataManager.getUnvisityLevelData(UniversityLevel, true) : '';
  return [`${institutionName(tutor)} ${year}`.trim(), Major].filter(Boolean);
};

/**
 * Without an ID the default of -1 applies, and the example is forced to -1 for its picture. The
 * favourite button needs an ID above 0 and stays away in a preview or example, where there is no
 * tutor to collect.
 */
export const PictureSection = ({
  tutor,
  name,
  params: { ID = -1, shopping = false, tutorPreview, exampleMode },
}: PictureSectionProps) => {
  // A missing time counts as 0, and 0 hides the whole response line.
  const { ResponseTime = 0 } = tutor;
  return (
    <View style={styles.section}>
      <Picture id={exampleMode ? -1 : ID} sex={tutor.Sex} />
      <View style={styles.facts}>
        <Tooltip label={name} text={name} width={200}>
          <ButtonsRow bold size={Sizes.T0} color={Colors.DarkGray} numberLines={1}>
            {name}
          </ButtonsRow>
        </Tooltip>
        {educationLines(tutor).map((line) => (
          <ButtonsRow key={line} size={Sizes.T6} color={Colors.ContentGray}>
            {line}
          </ButtonsRow>
        ))}
        <View style={styles.line}>
          {isCertVerified(tutor.CertDetail, 'University') && <CertTag text={t('General.uniVerify')} />}
          {isNameVerified(tutor.CertDetail) && <CertTag text={t('TutorInfo.nameVerified')} />}
        </View>
        {ResponseTime > 0 && (
          <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
            {t('ResponseTime.line', {
              speed: getResponse(ResponseTime),
              time: getResponseTime(ResponseTime),
            })}
          </ButtonsRow>
        )}
        <View style={[styles.line, styles.buttons]}>
          {!tutorPreview && !exampleMode && ID > 0 && <FavouriteButton id={ID} isInvited={shopping} />}
          <MediaButton type="VIDEO" url={offeredMedia(tutor.VideoDetail)} />
          <MediaButton type="AUDIO" url={offeredMedia(tutor.AudioDetail)} />
        </View>
      </View>
    </View>
  );
};

/**
 * Only an id above 0 reaches the avatar; with -1 it gets undefined and has just the sex to go by.
 */
const Picture = ({ id, sex }: { id: number; sex?: string }) => {
  // The function itself is passed, so React calls it once when the picture mounts. The avatar then
  // gets the same time on every render, where a direct call would change the prop each time.
  const [time] = useState(now);
  return (
    <View style={styles.picture}>
      <Avatar id={id > 0 ? id : undefined} sex={sex} size={PICTURE} time={time} frameStyle={styles.frame} />
      <ButtonsRow size={Sizes.T10} color={Colors.White} viewStyles={styles.number}>
        {t('TutorInfo.number', { ID: id })}
      </ButtonsRow>
      {sex ? (
        <NamedPicture aria-label={t(sex === 'F' ? 'General.female' : 'General.male')} style={styles.sex}>
          <Icon name={sex === 'F' ? 'icon_gender_girl_small' : 'icon_gender_boy_small'} size={16} />
        </NamedPicture>
      ) : null}
    </View>
  );
};

/**
 * Checks nothing itself: the caller renders it only after finding the certificate verified.
 */
const CertTag = ({ text }: { text: string }) => (
  <View style={styles.tag}>
    <Icon name="btn_shield_green" size={14} />
    <ButtonsRow size={Sizes.T8} color={Colors.Trousers}>
      {text}
    </ButtonsRow>
  </View>
);

interface SmallButtonProps {
  label: string;
  icon: IconProps['name'];
  /**
   * Missing and false differ: without it this is a plain button, while true or false makes it a
   * checkbox with that state.
   */
  isOn?: boolean;
  onPress: () => void;
}

/**
 * The button is 30 high, and 7 more above and below bring the touch area to 44.
 */
const SmallButton = ({ label, icon, isOn, onPress }: SmallButtonProps) => (
  <Buttons
    role={isOn === undefined ? 'button' : 'checkbox'}
    aria-checked={isOn}
    hitSlop={{ top: 7, bottom: 7 }}
    style={[styles.button, isOn && styles.on]}
    onPress={onPress}
  >
    <Icon name={icon} size={15} color={isOn ? Colors.White : QUIET_INK} />
    <ButtonsRow size={Sizes.T8} color={isOn ? Colors.White : QUIET_INK}>
      {label}
    </ButtonsRow>
  </Buttons>
);

const FavouriteButton = ({ id, isInvited }: { id: number; isInvited: boolean }) => {
  const isFavourite = useIsFavourite(id);
  // The toggle runs first, as part of the argument, and its result picks the event: a truthy one
  // logs the adding, a falsy one the removal.
  const onClickFavouriteTutor = () =>
    AnalyticsManager.logEvent(
      toggleFavourite(id, isInvited) ? 'C_Student_TutorInfo_AddToCart' : 'C_Student_TutorInfo_RemoveFromCart',
    );
  return (
    <SmallButton
      label={t('TutorInfo.favourite')}
      icon={isFavourite ? 'icon_heart_blue_green_filled' : 'icon_heart_grey'}
      isOn={isFavourite}
      onPress={onClickFavouriteTutor}
    />
  );
};

/**
 * Video and sound each get their own instance, so opening one player leaves the other's state
 * alone.
 */
const MediaButton = ({ type, url }: { type: 'VIDEO' | 'AUDIO'; url?: string }) => {
  const [isShown, setIsShown] = useState(false);
  // Must stay below the useState call. The address can arrive later with the record, and React
  // needs the same hooks on every render.
  if (!url) return null;
  const label = t(type === 'VIDEO' ? 'TutorInfo.video' : 'TutorInfo.audio');
  return (
    <>
      <SmallButton
        label={label}
        icon={type === 'VIDEO' ? 'icon_play' : 'icon_chatroom_mic'}
        onPress={() => setIsShown(true)}
      />
      <ModalMediaPlayer
        visible={isShown}
        label={label}
        type={type}
        url={url}
        onRequestClose={() => setIsShown(false)}
      />
    </>
  );
};

/**
 * The outer picture style clips the corners, so the avatar's own frame is set to radius 0. The sex
 * badge is 16 plus twice 3, or 22 across, and its radius of 11 makes it round.
 */
const styles = StyleSheet.create({
  section: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  picture: { borderRadius: 14, overflow: 'hidden' },
  frame: { borderRadius: 0 },
  number: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderTopRightRadius: 8,
    backgroundColor: '#00000070',
  },
  sex: {
    position: 'absolute',
    right: 5,
    bottom: 5,
    padding: 3,
    borderRadius: 11,
    backgroundColor: Colors.White,
  },
  facts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  buttons: { marginTop: 4 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 2, marginRight: 4 },
  button: {
    height: 30,
    paddingHorizontal: 9,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 15,
    backgroundColor: '#F1F5F5',
  },
  on: { backgroundColor: BRAND },
});
