/*
 * Offers the questions and answers for students and tutors as one page with two tabs. The page
 * owns the choice of tab, and both a press on the tab bar and a swipe change it through the same
 * setter, so bar and content agree.
 */
import { useState } from 'react';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { type Asker, QuestionList } from './QuestionList';

const TAB_TEXTS = { Student: 'Tab4_Student.StudentQA', Tutor: 'FAQ' } as const;

const QAPage = ({ asker }: { asker: Asker }) => {
  const page = usePage(`S_${asker}_QA`);
  const [shown, setShown] = useState<'service' | 'account'>('service');
  // The ids are also the part given to QuestionList, so they must stay valid parts; the 'service'
  // tab takes its name from the key 'normal'.
  const tabs = [
    { id: 'service', name: t(`${TAB_TEXTS[asker]}.normal`) },
    { id: 'account', name: t(`${TAB_TEXTS[asker]}.account`) },
  ] as const;
  return (
    <Page
      page={page}
      title={t('Tab4_Tutor.TutorAccountSummaryPage.Q&A')}
      header={{ headerTextColor: Colors.DarkGray }}
    >
      <TopTabs
        tabs={tabs}
        shown={shown}
        onPress={setShown}
        color={Colors.Button}
        idleColor={Colors.LightGray2}
      />
      <TabPages tabs={tabs} shown={shown} onSwipe={setShown}>
        {(part) => <QuestionList asker={asker} part={part} />}
      </TabPages>
    </Page>
  );
};

export const StudentQA = () => <QAPage asker="Student" />;

export const TutorQA = () => <QAPage asker="Tutor" />;
