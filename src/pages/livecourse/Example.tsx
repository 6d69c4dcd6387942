/*
 * Gives developers buttons for the support chat and for joining or starting a meeting. The chat
 * buttons call the chat service directly, while the meeting buttons go through the bridge with
 * either the typed number and password or the values from the settings. The page hides its header,
 * so it carries its own button for going back.
 */
import { useState } from 'react';
import { ButtonText } from '@/components/buttons/ButtonText';
import { BoxField } from '@/components/fields/BoxField';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { setting } from '@/config/settings';
import { goBack } from '@/managers/navigation';
import { MeetingBridge } from '@/platform/MeetingBridge';
import { supportChat } from '@/platform/supportChat';
import { Line } from './common/Line';
import { layout } from './common/layout';
import { useMeetingService } from './common/meeting';
import { words } from './common/words';

const TESTER = 'Test';

/**
 * Opens the FAQs of a single tag, as a list or a grid. The void drops the returned promise, so
 * nothing here waits for the chat.
 */
const showFAQs = (tag: string, categoriesAs: 'list' | 'grid') =>
  void supportChat.showFAQs({ title: 'Tags', tags: [tag], categoriesAs });

/**
 * Number and host come from the settings, not from the fields. The argument order differs from
 * joinMeeting: here the name stands second, there it stands first.
 */
const startMeeting = () =>
  MeetingBridge.startMeeting(setting('TEST_MEETING_NUMBER'), TESTER, setting('TEST_MEETING_HOST'));

/** A page for developers to try the support chat and the meeting service. No other page leads here. */
export const Example = () => {
  const page = usePage();
  // Number and password are passed to joinMeeting just as typed, empty ones included.
  const [meetingNo, setMeetingNo] = useState('');
  const [meetingPwd, setMeetingPwd] = useState('');
  useMeetingService();
  return (
    <Page page={page} header={false}>
      <PageScroll contentContainerStyle={{ gap: 12, justifyContent: 'center' }}>
        <Line look="heading" style={layout.centred}>
          Example page
        </Line>
        <ButtonText text="In App" />
        <ButtonText
          text="Conversations"
          onPress={() => void supportChat.showConversations({ title: words('support'), tags: [] })}
        />
        <ButtonText text="FAQ - 學生" onPress={() => showFAQs('student', 'list')} />
        <ButtonText text="FAQ - 導師" onPress={() => showFAQs('tutor', 'grid')} />
        <BoxField placeholder="Zoom Meeting Number" value={meetingNo} onChangeText={setMeetingNo} />
        <BoxField placeholder="Zoom Meeting Password" value={meetingPwd} onChangeText={setMeetingPwd} />
        <ButtonText
          text="Join Zoom Meeting"
          onPress={() => MeetingBridge.joinMeeting(TESTER, meetingNo, meetingPwd)}
        />
        <ButtonText text="Start Zoom Meeting" onPress={startMeeting} />
        <ButtonText text="Go Back" onPress={goBack} />
      </PageScroll>
    </Page>
  );
};
