// Expo itself reads no TypeScript beyond this file.
import 'tsx/cjs';
import { appConfig } from './tools/native/appConfig';

export default appConfig;
