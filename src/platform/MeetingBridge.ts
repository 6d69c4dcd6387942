import { recordCall } from './outsideCalls';

/** The video-meeting service. It has no provider yet, so its operations have no effect. */
export const MeetingBridge = {
  initZoom: async (_publicKey: string, _privateKey: string, domain: string) =>
    recordCall('meeting', 'initZoom', domain),
  joinMeeting: async (name: string, meetingNo: string, _password: string) =>
    recordCall('meeting', 'joinMeeting', name, meetingNo),
  startMeeting: async (meetingNo: string, name: string, _host: string, _apiKey: string, _apiSecret: string) =>
    recordCall('meeting', 'startMeeting', name, meetingNo),
};
