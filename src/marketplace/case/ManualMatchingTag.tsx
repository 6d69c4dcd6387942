import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Tooltip } from '@/components/text/Tooltip';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

/** What a case matched by customer service costs the tutor. Put it inside a text. */
export const ManualMatchingFee = () => (
  <Text>
    {t('ManualMatching.fee_pre')}
    <Text style={styles.fee}>{t('ManualMatching.fee_hl')}</Text>
    {t('ManualMatching.fee_suf')}
  </Text>
);

/** The tag of a case matched by customer service. A tap explains it. */
export const ManualMatchingTag = () => (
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
  </View>
);

/**
 * The line of a case matched by customer service in a list of chatrooms. `ManualMatchingTag` covers its first word,
 * which only keeps the space free.
 */
export const ManualCaseLine = ({ caseId }: { caseId: number }) => (
  <View style={styles.line}>
    <Text style={[styles.pill, styles.underTag]}>{t('ManualMatching.tag')}</Text>
    <Text numberOfLines={1} style={styles.id}>{`[CID-${caseId}]`}</Text>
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
  underTag: { opacity: 0 },
  fee: { fontWeight: 'bold', color: Colors.SecondaryOrange },
  id: {
    flexShrink: 1,
    fontSize: Sizes.T8,
    fontWeight: 'bold',
    color: Colors.RegularGray,
  },
});
