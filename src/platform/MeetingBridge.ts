import { recordCall } from './outsideCalls';

/**
 * The video-meeting service. It has no provider yet, so its operations have no effect. Every setting is part of the
 * built app, so the service's secrets are none: a provider's signed token is to be fetched here from the operator's server.
 */
export const MeetingBridge = {
  initZoom: async (_publicKey: string, domain: string) => recordCall('meeting', 'initZoom', domain),
  joinMeeting: async (name: string, meetingNo: string, _password: string) =>
    recordCall('meeting', 'joinMeeting', name, meetingNo),
  startMeeting: async (meetingNo: string, name: string, _host: string) =>
    recordCall('meeting', 'startMeeting', name, meetingNo),
};
