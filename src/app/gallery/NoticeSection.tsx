/*
 * Shows reminders in place and opens posters and other notices over the page. One state names the
 * notice that is open, and each modal compares it with its own word, so at most one is visible.
 * The floating referral button stands apart and is moved aside through its ref.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ReminderView } from '@/components/text/ReminderView';
import { setting } from '@/config/settings';
import { ButtonReferralScholarship } from '@/marketplace/notices/ButtonReferralScholarship';
import { ModalStudentLevel } from '@/marketplace/notices/greeting/ModalStudentLevel';
import { ModalEnablePushNotification } from '@/marketplace/notices/ModalEnablePushNotification';
import { PosterModal } from '@/marketplace/notices/poster/PosterModal';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { Opener, Section } from './Section';

/**
 * The address is put together once, when the module loads, from the WEB_HOST setting. The
 * full-screen poster spreads this object and adds a flag.
 */
const POSTER = {
  url: `${setting('WEB_HOST')}/app/img/tmp/poster_referral.png`,
  aspectRatio: 0.75,
  btn: { label: '立即推薦' },
};

/**
 * These words are button labels, keys and the values of the state at once. With as const they form
 * a union type, so a misspelt word in a comparison below is a type error.
 */
const NOTICES = ['海報', '全屏海報', '學生級別', '打開通知'] as const;

export const NoticeSection = () => {
  // Undefined means that no notice is open, which is also how it starts.
  const [shown, setShown] = useState<(typeof NOTICES)[number]>();
  const referral = useRef<FloatingButtonHandle>(null);
  // Every modal uses this for closing and, where it has one, for confirming, so either answer only
  // hides the notice.
  const close = () => setShown(undefined);
  return (
    <Section title="提示與海報">
      <ReminderView message="完成個人檔案，獲選機會大增" remark="尚欠學歷及自我介紹" buttonText="前往" />
      <ReminderView message="未來14日是否繼續接補習？" isTwoButton leftButtonText="否" rightButtonText="是" />
      <ReminderView message="配對成功前請勿交換電話號碼或其他聯絡方法，否則帳戶可能被暫停使用。" />
      {NOTICES.map((word) => (
        <Opener key={word} word={word} onPress={() => setShown(word)} />
      ))}
      <Opener word="收起推薦按鈕" onPress={() => referral.current?.moveRight()} />
      <View style={{ height: 201 }}>
        <ButtonReferralScholarship ref={referral} />
      </View>
      <PosterModal config={POSTER} visible={shown === '海報'} confirm={close} closeModal={close} />
      <PosterModal
        config={{ ...POSTER, fullScreen: true }}
        visible={shown === '全屏海報'}
        confirm={close}
        closeModal={close}
      />
      <ModalStudentLevel isVisible={shown === '學生級別'} confirm={close} />
      <ModalEnablePushNotification visible={shown === '打開通知'} onRequestClose={close} />
    </Section>
  );
};
