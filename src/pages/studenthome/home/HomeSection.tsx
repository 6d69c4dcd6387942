/*
 * Gives the blocks of the home page a common frame: a head with the title and up to two buttons,
 * and the caller's content below it. A button exists only if its handler is passed, so a caller
 * switches it on by supplying the function.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getRelativelyHeight } from '@/tools/layout';

export const HOME_GROUND = '#F7F9F8';

interface HomeSectionProps {
  /**
   * Text that is already translated, not a key: it is shown as it is, names the region, and is
   * inserted into the labels of both buttons.
   */
  title: string;
  onReload?: () => void;
  onMore?: () => void;
  children: ReactNode;
}

/** A white block of the home page, with a title. */
export const HomeSection = ({ title, onReload, onMore, children }: HomeSectionProps) => (
  <View role="region" aria-label={title} style={styles.block}>
    <View style={styles.head}>
      <ButtonsRow role="heading" bold size={Sizes.T1} color={Colors.DarkGray}>
        {title}
      </ButtonsRow>
      {onReload && (
        <Buttons
          aria-label={t('Tab1_Student.StudentSubjectHomePage.reload', { title })}
          hitSlop={9}
          onPress={onReload}
        >
          <Icon name="icon_reload" size={27} />
        </Buttons>
      )}
      {onMore && (
        <Buttons
          aria-label={t('Tab1_Student.StudentSubjectHomePage.moreOf', { title })}
          viewStyles={styles.end}
          style={styles.more}
          hitSlop={12}
          onPress={onMore}
        >
          <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx="Filter.more" />
          <Icon name="icon_arrow_go_gray" size={14} color={Colors.Trousers} />
        </Buttons>
      )}
    </View>
    {children}
  </View>
);

/**
 * The automatic left margin pushes the "more" button to the right end, with or without a reload
 * button before it. The reload icon with its hitSlop takes 27 + 2 * 9 = 45 and so fits into the
 * head's 48.
 */
const styles = StyleSheet.create({
  block: { marginBottom: getRelativelyHeight(10), backgroundColor: Colors.white },
  head: { height: 48, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  end: { marginLeft: 'auto' },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
