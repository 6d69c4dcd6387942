import { recordCall } from './outsideCalls';

/**
 * The video-meeting service. It has no provider yet, so its operations only record that they were called. All settings
 * of a build can be read out of the app, so none of them is a secret: with a provider, fetch its signed token here
 * from the operator's server.
 */
export const MeetingBridge = {
  initZoom: async (_publicKey: string, domain: string) => recordCall('meeting', 'initZoom', domain),
  joinMeeting: async (name: string, meetingNo: string, _password: string) =>
    recordCall('meeting', 'joinMeeting', name, meetingNo),
  startMeeting: async (meetingNo: string, name: string, _host: string) =>
    recordCall('meeting', 'startMeeting', name, meetingNo),
};
