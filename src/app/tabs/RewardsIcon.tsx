import { Image, StyleSheet, View } from 'react-native';
import { hostedPicture } from '@/net/hostedPicture';
import type { TabIconProps } from './description';

/** The picture that invites friends, above the tab bar. It is hidden while a page is open in the lesson tab. */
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
