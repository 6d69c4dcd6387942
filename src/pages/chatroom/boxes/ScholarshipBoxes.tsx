/*
 * Draws the scholarship steps as green boxes whose buttons open dialogs for the current room. The
 * information button always works, while the collecting one depends on the item's status.
 */
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { BoxStatus } from '@/net/records';
import { showCollectDialog, showScholarshipInfoDialog } from '../lessons/scholarship';
import type { SystemItem } from '../model/items';
import { useRoom } from '../room/Room';
import { roomText } from '../roomText';
import { BoxButton, SystemBox } from './SystemBox';

export const ScholarshipInfoBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  return (
    <SystemBox item={item} tone="green" icon="icon_money_green" heading={item.text}>
      <BoxButton
        text={roomText('knowScholarship')}
        color={Colors.PrimaryGreen}
        onPress={() => showScholarshipInfoDialog(room)}
      />
    </SystemBox>
  );
};

export const ScholarshipDistributeBox = ({ item }: { item: SystemItem }) => {
  const room = useRoom();
  // Any status but open counts as collected. The second button has no `onPress`, which is what
  // makes `BoxButton` disable it; the grey colour alone would not stop a second press. The item
  // goes to the dialog along with the room, unlike in the information box.
  return (
    <SystemBox item={item} tone="green" icon="icon_money_green" heading={item.text}>
      {item.status === BoxStatus.open ? (
        <BoxButton
          text={t('ChatSystemMessage.ScholarshipDistribute.getScholarship')}
          color={Colors.PrimaryGreen}
          onPress={() => showCollectDialog(room, item)}
        />
      ) : (
        <BoxButton
          text={t('ChatSystemMessage.ScholarshipDistribute.gotScholarship')}
          color={Colors.LightGray}
        />
      )}
    </SystemBox>
  );
};
