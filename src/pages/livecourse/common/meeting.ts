/*
 * Connects the course pages to the meeting service: the hook sets the service up, and joinClass
 * enters a classroom under the user's nickname.
 */
import { useEffect } from 'react';
import { setting } from '@/config/settings';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { Classroom } from '@/net/records';
import { MeetingBridge } from '@/platform/MeetingBridge';
import { AppStatusManager } from '@/session/AppStatusManager';

export const useMeetingService = (): void =>
  useEffect(() => {
    // The empty list of dependencies makes this run once each time the page mounts.
    MeetingBridge.initZoom(setting('ZOOM_PUBLIC_KEY'), setting('ZOOM_DOMAIN'));
  }, []);

/** Joins the meeting. False when the classroom has no number or no password yet. */
export const joinClass = (classroom: Classroom | undefined, event: string): boolean => {
  const { ZOOM_ROOM_ID, ZOOM_ROOM_PWD } = classroom ?? {};
  // Checked before the event is logged, so the analytics count only attempts that reach the
  // service. The caller must handle false, since nothing is shown here.
  if (!ZOOM_ROOM_ID || !ZOOM_ROOM_PWD) return false;
  AnalyticsManager.logEvent(event);
  MeetingBridge.joinMeeting(AppStatusManager.getNickName() ?? '', ZOOM_ROOM_ID, ZOOM_ROOM_PWD);
  return true;
};
