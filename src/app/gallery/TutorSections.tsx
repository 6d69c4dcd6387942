/*
 * Shows tutor rows, badges, comments, introductions and price tables for a few fixed records. The
 * row section has no state and varies the props of two records, one sparse and one wordy. The
 * other section ties components together through state: an upload drives the progress dialog and
 * the first badge, both introduction boxes edit one text, and two tables read the same prices.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressDialog } from '@/components/dialogs/ProgressDialog';
import type { ModalSelectorHandle } from '@/components/media/ModalSelector';
import { CommentRow } from '@/marketplace/tutor/CommentRow';
import { IntroBox } from '@/marketplace/tutor/IntroBox';
import { IntroFileUpload } from '@/marketplace/tutor/IntroFileUpload';
import { introWarning } from '@/marketplace/tutor/introRules';
import { PriceTable } from '@/marketplace/tutor/PriceTable';
import { generatedDisplayPriceGroupList } from '@/marketplace/tutor/prices';
import { RowItemTutorInfo } from '@/marketplace/tutor/RowItemTutorInfo';
import { RowItemTutorInfoLoading } from '@/marketplace/tutor/RowItemTutorInfoLoading';
import { SelfIntroSwipeView } from '@/marketplace/tutor/SelfIntroSwipeView';
import { UNDER_REVIEW } from '@/marketplace/tutor/tutorFacts';
import { VerificationBadge } from '@/marketplace/tutor/VerificationBadge';
import type { PriceSetting, TutorRecord } from '@/net/records';
import { now } from '@/platform/clock';
import { Opener, Section } from './Section';

/**
 * The sparse record: it has no tag, rank or title, so its rows show what is drawn without them.
 */
const tutor: TutorRecord = {
  ID: 2001,
  Sex: 'F',
  University: 'HKU',
  Major: '英文教育',
  Teach_exp: '3yr',
  RenewalRate: 90,
  TotalMatched: 12,
  expected_salary: 220,
};

/**
 * The wordy record. Its University is 'Other', and the name stands in University_Other. It has no
 * Teach_exp, which the sparse record does have.
 */
const wordy: TutorRecord = {
  ID: 1965,
  Sex: 'M',
  University: 'Other',
  University_Other: 'University College London',
  Major: 'Mathematics and Statistical Science',
  Career: '全職導師',
  Tag: [{ string: '回覆快', color: '#FF8956' }],
  Rank: 4.6,
  RankCount: 28,
  expected_salary: 450,
  PremiumTutor: { customedTutorTitle: '星級導師' },
};

/**
 * Rank is a value of its own and not the mean of Rating: the four ratings average 4.375, while
 * Rank is 3.5.
 */
const comment = {
  Nickname: 'Charlotte Wong 的媽媽（九龍塘）',
  Level: 'F4',
  Subject: ['english_overall'],
  Rank: 3.5,
  Rating: { performance: 3.5, responsible: 5, patient: 4, punct: 5 },
  Message: '老師很有耐性，每堂都準備好筆記，女兒兩個月內已有明顯進步。',
};
/**
 * Has no Nickname, Subject or Rating, so CommentRow has to cope without them.
 */
const olderComment = { Level: 'P3', Rank: 4, Message: '講解清楚。' };

/**
 * The premium row spreads wordy into a new object and replaces its whole Tag list, so the record's
 * own tag is gone there while the two rows above keep it. The row after it gets nothing but the id
 * 2001.
 */
export const TutorRowSection = () => (
  <View role="region" aria-label="導師列">
    <RowItemTutorInfo item={tutor} name="Amy" LastLogin={now()} />
    <RowItemTutorInfo item={wordy} name="Christopher Cheung Sir" />
    <RowItemTutorInfo item={wordy} name="Christopher Cheung Sir" isDisplayOnly />
    <RowItemTutorInfo item={tutor} name="Amy" isDisplayOnly isFavourite />
    <RowItemTutorInfo
      item={{ ...wordy, Tag: [{ id: 'bestTutor', string: '最佳導師' }] }}
      name="Chris"
      isPremiumTutor
    />
    <RowItemTutorInfo id={tutor.ID} />
    <RowItemTutorInfoLoading />
  </View>
);

export const TutorSection = () => {
  const upload = useRef<ModalSelectorHandle>(null);
  // Set by IntroFileUpload and read by the progress dialog at the end of the section.
  const [isLoading, setIsLoading] = useState(false);
  // Drives the first badge alone. It becomes UNDER_REVIEW once an upload reports success through
  // onUploaded; the other three badges have fixed values, and the bare status prop means true.
  const [status, setStatus] = useState(0);
  const [intro, setIntro] = useState('有意請電 91234567');
  // The first table edits these prices. The second gets the same object but no onChange, so it
  // follows the edits without making its own.
  const [prices, setPrices] = useState<PriceSetting>({ K: { individual: 100, group: 600 } });
  // Built anew at each render, so the warning always belongs to the current text. Both boxes
  // spread it, and typing in one therefore shows in the other.
  const box = { label: '自我介紹', value: intro, onChangeText: setIntro, warning: introWarning(intro) };
  return (
    <Section title="導師資料">
      <View style={styles.badges}>
        <VerificationBadge status={status} />
        <VerificationBadge status />
        <VerificationBadge status={UNDER_REVIEW} />
        <VerificationBadge status={3} tellsFailure />
      </View>
      <Opener word="上傳簡介影片" onPress={() => upload.current?.openModal()} />
      <IntroFileUpload
        ref={upload}
        fileType="VIDEO"
        setLoading={setIsLoading}
        onUploaded={() => setStatus(UNDER_REVIEW)}
      />
      <View>
        <CommentRow comment={comment} />
        <CommentRow comment={olderComment} />
        <CommentRow comment={comment} isCompact />
        <CommentRow comment={olderComment} isCompact isLast />
      </View>
      <SelfIntroSwipeView
        selfIntros={[
          { introId: 1, intro: '專攻中學數學' },
          { introId: 2, intro: '有耐性' },
        ]}
        updateIntro={() => {}}
      />
      <SelfIntroSwipeView isSingleMode updateIntro={() => {}} />
      <IntroBox {...box} />
      <IntroBox {...box} fillsPage style={styles.page} />
      <PriceTable
        groups={generatedDisplayPriceGroupList(['k', 'international_k', 'ielts', 'undergraduate'])}
        prices={prices}
        onChange={setPrices}
      />
      <PriceTable groups={generatedDisplayPriceGroupList(['langauge'])} prices={prices} isUntitled />
      <ProgressDialog visible={isLoading} />
    </Section>
  );
};

const styles = StyleSheet.create({ badges: { flexDirection: 'row', gap: 8 }, page: { minHeight: 120 } });
