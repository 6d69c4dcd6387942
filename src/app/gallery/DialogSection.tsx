/*
 * Opens one shared AlertsModal with different options, from a plain question to a countdown, a
 * stacked second dialog and a dialog without buttons. Each opener passes its whole content to
 * openModal through the ref, so the options live with the button. The web dialog works differently
 * and follows the page state.
 */
import { useRef, useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { WebViewDialog } from '@/components/dialogs/WebViewDialog';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Opener, Section } from './Section';
import { LONG_NAME, LONG_TEXT, RULES } from './samples';

/**
 * A data URL carries the page itself, so this sample needs no network.
 */
const SAMPLE_PAGE = 'data:text/html,<h2>Tevrin</h2><p>A page of the web.</p>';

export const DialogSection = () => {
  const dialog = useRef<AlertsModalHandle>(null);
  // An empty string means that the web dialog is closed. Opening sets the URL and onClose clears
  // it again, so one state holds both the address and the visibility.
  const [page, setPage] = useState('');

  // Uses the nested Alerts handle, because this runs from buttons inside a dialog that is already
  // open. Calling openModal on the outer handle would aim at the dialog that holds the button.
  const explain = () =>
    dialog.current?.Alerts?.openModal({
      title: '收費說明',
      content: '平台只收取首兩堂學費。',
      middleWord: '確定',
    });

  return (
    <Section title="對話框">
      <Opener
        word="確認"
        onPress={() =>
          dialog.current?.openModal({
            title: '取消補習',
            content: '確定要取消這次補習嗎？',
            leftWord: '取消',
            rightWord: '確定',
          })
        }
      />
      <Opener
        word="錯誤"
        onPress={() =>
          dialog.current?.openModal({ title: '錯誤', content: '密碼不正確，請重新輸入', middleWord: '確認' })
        }
      />
      <Opener
        word="守則倒數"
        onPress={() =>
          dialog.current?.openModal({
            title: '導師守則',
            titleRight: (
              <Buttons aria-label="說明" hitSlop={12} onPress={explain}>
                <Icon name="btn_info_blue_green" size={20} />
              </Buttons>
            ),
            content: RULES,
            middleWord: '我知道了',
            showNeverShown: true,
            cancelable: false,
            time: 5,
          })
        }
      />
      <Opener
        word="兩個選擇，再開一層"
        onPress={() =>
          dialog.current?.openModal({
            title: LONG_NAME,
            content: <ButtonsRow color={Colors.gray}>{LONG_TEXT}</ButtonsRow>,
            topWord: '查看收費說明',
            topOnPress: explain,
            bottomWord: '關閉',
            // This dialog sets disabledCloseModal, so the bottom button closes it explicitly. The
            // top button only opens the explanation on the second layer.
            bottomOnPress: () => dialog.current?.closeModal(),
            disabledCloseModal: true,
          })
        }
      />
      <Opener
        word="沒有按鈕"
        onPress={() => dialog.current?.openModal({ content: LONG_TEXT, middleWord: '' })}
      />
      <Opener word="網頁" onPress={() => setPage(SAMPLE_PAGE)} />
      <AlertsModal ref={dialog} />
      <WebViewDialog url={page} isShow={page !== ''} onClose={() => setPage('')} />
    </Section>
  );
};
