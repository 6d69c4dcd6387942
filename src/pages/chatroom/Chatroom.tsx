import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import type { ChatroomProps } from './ChatroomProps';

/** The chat of one student and one tutor about one case. */
export const Chatroom = ({ otherName }: ChatroomProps) => (
  <Page page={usePage()} title={otherName}>
    {null}
  </Page>
);
