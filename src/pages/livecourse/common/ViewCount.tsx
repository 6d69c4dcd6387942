import { View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { CourseRecord } from '@/net/records';
import { Line } from './Line';
import { layout } from './layout';
import { words } from './words';

/** How often a trial was watched. It fills the free space of its row. */
export const ViewCount = ({ course }: { course: CourseRecord }) => (
  <View style={[layout.row, layout.grow]}>
    <Icon name="eye" size={16} color={Colors.RegularGray} />
    <Line look="note">{words('views', { count: course.ViewCount || '-' })}</Line>
  </View>
);
