import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';

/** The information button at the right end of a header. */
export const HeaderInfoButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Buttons aria-label={label} hitSlop={12} onPress={onPress}>
    <Icon name="btn_info_blue_green" size={20} />
  </Buttons>
);
