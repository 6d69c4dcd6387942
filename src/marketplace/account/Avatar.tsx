import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { NamedPicture } from '@/img/NamedPicture';
import { Portrait } from '@/img/Portrait';
import type { Id } from '@/net/envelope';
import { FileUploadManager } from '@/net/FileUploadManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { useOwnPictureTime } from './ownPicture';

const RECENT_DAYS = 7;

export interface AvatarProps {
  /** The user whose uploaded picture is shown. */
  id?: Id | null;
  /** The address of a picture, instead of `id`. */
  uri?: string | null;
  /** Decides which drawing shows where there is no picture: a man, a woman or, without it, a neutral figure. */
  sex?: string | null;
  size?: number;
  /** Shows a dot: green if the user was online within a day, orange within a week. */
  lastLogin?: number | null;
  dotSize?: number;
  /** The dot's colour, whenever within the week the user was online. */
  dotColor?: string;
  /** With a new value the picture is loaded again. */
  time?: Id;
  /** Height, corners and background of a picture that isn't a circle. */
  frameStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A user's picture. The drawing behind it shows if there is none. */
export const Avatar = ({
  id,
  uri,
  sex,
  size = 60,
  lastLogin,
  dotSize,
  dotColor,
  time,
  frameStyle,
  style,
}: AvatarProps) => {
  const ownTime = useOwnPictureTime();
  const isOwn = Number(id) === AppStatusManager.getId();
  const address = uri || (id ? FileUploadManager.getAccountIconUrl(id, (isOwn && ownTime) || time) : '');
  return (
    <View style={[{ width: size }, style]}>
      <View aria-hidden style={[styles.frame, { height: size, borderRadius: size / 2 }, frameStyle]}>
        <Portrait sex={sex} size={size} />
        {address !== '' && <Photo key={address} address={address} />}
      </View>
      <OnlineDot lastLogin={lastLogin} color={dotColor} size={dotSize ?? Math.min(20, size / 3)} />
    </View>
  );
};

/** The picture isn't stored on the phone, since its address stays the same when its owner changes it. */
const Photo = ({ address }: { address: string }) => {
  const [isMissing, setIsMissing] = useState(false);
  if (isMissing) return null;
  return (
    <Image
      source={address}
      alt=""
      cachePolicy="memory"
      style={StyleSheet.absoluteFill}
      onError={() => setIsMissing(true)}
    />
  );
};

const OnlineDot = ({
  lastLogin,
  size,
  color,
}: {
  lastLogin?: number | null;
  size: number;
  color?: string;
}) => {
  const days = PreLoadDataManager.getOnlineStatus(lastLogin);
  if (days === null || days > RECENT_DAYS) return null;
  return (
    <NamedPicture
      aria-label={t(days === 0 ? 'Avatar.onlineToday' : 'Avatar.onlineThisWeek')}
      style={[
        styles.dot,
        { width: size, height: size, borderRadius: size / 2, borderWidth: size / 7 },
        { backgroundColor: color ?? (days === 0 ? Colors.emerald : Colors.SecondaryOrange) },
      ]}
    />
  );
};

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    justifyContent: 'flex-end',
    backgroundColor: Colors.LogoLight,
    // A browser reports no click if the picture that was pressed is gone before the release.
    pointerEvents: 'none',
  },
  dot: { position: 'absolute', right: -1, bottom: -1, borderColor: Colors.white },
});
