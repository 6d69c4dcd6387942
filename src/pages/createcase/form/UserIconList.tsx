/*
 * Draws tutors as a row of overlapping circles. Each circle has the initials at the bottom and the
 * account picture on top, so the initials are what is seen as long as no picture covers them.
 * Names come from useNicknames, and a circle is drawn before its name is known.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { NamedPicture } from '@/img/NamedPicture';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { FileUploadManager } from '@/net/FileUploadManager';
import { now } from '@/platform/clock';
import { colorOfName, initialsOf } from './initials';

const SIZE = 30;
/**
 * Less than SIZE, so each circle covers 10 of the one before. Three circles take 30 + 20 * 2 = 70
 * in width.
 */
const OFFSET = 20;

/** Initials on the colour of the name; an empty circle while the name is unknown. */
const DefaultUserIcon = ({ name = '' }: { name?: string }) => (
  <NamedPicture
    aria-label={name}
    style={[styles.circle, name !== '' && { backgroundColor: colorOfName(name) }]}
  >
    <Text style={[styles.initials, initialsOf(name).length > 1 && styles.twoInitials]}>
      {initialsOf(name)}
    </Text>
  </NamedPicture>
);

/** Tutors' overlapping pictures, or their initials. If there are more than `max`, the last one shows their number. */
export const UserIconList = ({ listData, max }: { listData: readonly number[]; max: number }) => {
  const nicknameOf = useNicknames(listData);
  // Taken once, when the list is mounted. The picture URLs then get the same time at each drawing
  // and not a new one.
  const [openedAt] = useState(now);
  // With 5 tutors and a max of 3, three circles are drawn, and the "+5" lies over the third at 20
  // * 2 = 40.
  const shown = listData.slice(0, max);
  return (
    <View style={{ width: SIZE + OFFSET * (shown.length - 1), height: SIZE }}>
      {shown.map((id, index) => (
        <View key={id} style={[styles.circle, { left: OFFSET * index }]}>
          <DefaultUserIcon name={nicknameOf(id)?.Nickname} />
          <Image
            alt=""
            source={FileUploadManager.getAccountIconUrl(id, openedAt)}
            style={StyleSheet.absoluteFill}
          />
        </View>
      ))}
      {listData.length > max && (
        <View style={[styles.circle, styles.count, { left: OFFSET * (max - 1) }]}>
          <Text style={styles.countText}>{`+${listData.length}`}</Text>
        </View>
      )}
    </View>
  );
};

/**
 * The overflow has to be hidden, or the square picture would stick out of the round circle.
 */
const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  initials: { fontSize: Sizes.normal, fontWeight: '500', color: Colors.white },
  twoInitials: { fontSize: Sizes.T9 },
  count: { backgroundColor: Colors.translucent },
  countText: { fontSize: Sizes.textSmall, fontWeight: 'bold', color: Colors.white },
});
