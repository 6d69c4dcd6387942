import { StyleSheet, Text, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Tooltip } from '@/components/text/Tooltip';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

/** What such a case costs the tutor, to stand inside a text. */
export const ManualMatchingFee = () => (
  <Text>
    {t('ManualMatching.fee_pre')}
    <Text style={styles.fee}>{t('ManualMatching.fee_hl')}</Text>
    {t('ManualMatching.fee_suf')}
  </Text>
);

/** Marks a case that customer service matches, and explains that at a tap. A chatroom's row adds the case's id. */
export const ManualMatchingTag = ({ caseId }: { caseId?: number }) => (
  <View style={styles.line}>
    <Tooltip
      label={t('ManualMatching.tag')}
      width={200}
      text={
        <Text>
          {`${t('ManualMatching.what')}\n\n`}
          <ManualMatchingFee />
        </Text>
      }
    >
      <Text style={styles.pill}>{t('ManualMatching.tag')}</Text>
    </Tooltip>
    {caseId !== undefined && <Text numberOfLines={1} style={styles.id}>{`[CID-${caseId}]`}</Text>}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1, pointerEvents: 'box-none' },
  pill: {
    paddingHorizontal: 7,
    borderRadius: 8.5,
    overflow: 'hidden',
    fontSize: Sizes.T10,
    lineHeight: 17,
    fontWeight: 'bold',
    color: Colors.white,
    backgroundColor: Colors.SecondaryOrange,
  },
  fee: { fontWeight: 'bold', color: Colors.SecondaryOrange },
  id: {
    pointerEvents: 'none',
    flexShrink: 1,
    fontSize: Sizes.T8,
    fontWeight: 'bold',
    color: Colors.RegularGray,
  },
});
