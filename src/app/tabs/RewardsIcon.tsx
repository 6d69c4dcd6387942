import { Image, StyleSheet, View } from 'react-native';
import { hostedPicture } from '@/net/hostedPicture';
import type { TabIconProps } from './description';

/** The invitation that floats above the bar, unless the lesson tab holds an open page. */
export const RewardsIcon = ({ tabsAtRoot }: TabIconProps) =>
  tabsAtRoot.includes('AppHistory') ? (
    <View style={styles.box}>
      <Image
        alt=""
        source={{ uri: hostedPicture('icon_invite_friend.png') }}
        style={styles.picture}
        resizeMode="contain"
      />
    </View>
  ) : null;

const styles = StyleSheet.create({
  box: { position: 'absolute', bottom: 15, width: 80, alignItems: 'center' },
  picture: { width: 80, aspectRatio: 10 / 9 },
});
