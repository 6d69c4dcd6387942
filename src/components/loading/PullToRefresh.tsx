import { RefreshControl, type RefreshControlProps } from 'react-native';
import { Colors } from '@/config/Colors';

/** The `refreshControl` of every list. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl colors={[Colors.Logo]} tintColor={Colors.Logo} {...props} />
);
