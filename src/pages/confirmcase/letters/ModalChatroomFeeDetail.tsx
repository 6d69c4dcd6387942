/*
 * Shows a layer of four questions about the fee, each of which folds its answer out and in. The
 * caller decides whether the layer is visible, while the component keeps a map of the unfolded
 * questions. A tap on a question or on its answer goes through the same toggle, and several
 * answers can be open at once.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { PageLayer } from '@/components/layers/PageLayer';
import { FoldingPanel } from '@/components/lists/FoldingPanel';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { OlderFeeTable } from '@/marketplace/case/fee/OlderFees';

/**
 * A function, not a constant, so the texts are looked up at each render. Built at import, the list
 * would also read `styles` before that constant is initialised and throw.
 */
const sections = () => [
  { title: t('ModalChatFee.fix'), body: <Paragraph>{t('ModalChatFee.phrase0')}</Paragraph> },
  {
    title: `${t('ModalChatFee.fee')}?`,
    body: (
      <>
        <OlderFeeTable title={`【${t('ModalChatFee.onetoone')}】`} />
        <Paragraph style={styles.footnote}>{t('ModalChatFee.cal')}</Paragraph>
      </>
    ),
  },
  { title: `${t('ModalChatFee.why')}?`, body: <Paragraph>{t('ModalChatFee.content')}</Paragraph> },
  { title: `100% ${t('ModalChatFee.refund')}`, body: <Paragraph>{t('ModalChatFee.temp')}</Paragraph> },
];

interface ModalChatroomFeeDetailProps {
  modalVisible: boolean;
  cancel: () => void;
}

/** Explains the fixed platform fee. Unfolded answers stay unfolded while the letter is open. */
export const ModalChatroomFeeDetail = ({ modalVisible, cancel }: ModalChatroomFeeDetailProps) => {
  // Keyed by the translated title, which is also the React key, so no two sections may have the
  // same title. A title that isn't in the map counts as folded.
  const [unfolded, setUnfolded] = useState<Record<string, boolean>>({});
  // The first toggle of a title turns `undefined` into true. The other entries are copied, so they
  // keep their state.
  const toggle = (title: string) => setUnfolded({ ...unfolded, [title]: !unfolded[title] });
  return (
    <PageLayer isVisible={modalVisible} label={t('ModalChatFee.guarantee')} onClose={cancel}>
      <ButtonsRow
        role="heading"
        bold
        size={Sizes.textExtraLarge}
        color={Colors.DarkGray}
        viewStyles={styles.title}
        tx="ModalChatFee.guarantee"
      />
      {sections().map(({ title, body }, place) => (
        <View key={title} style={place > 0 && styles.ruled}>
          <FoldingPanel title={title} isOpen={Boolean(unfolded[title])} onToggle={() => toggle(title)}>
            <Touchable accessible={false} tabIndex={-1} style={styles.body} onPress={() => toggle(title)}>
              {body}
            </Touchable>
          </FoldingPanel>
        </View>
      ))}
    </PageLayer>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  body: { paddingBottom: 16 },
  footnote: { marginTop: 16, fontSize: Sizes.T8 },
});
