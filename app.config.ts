// Expo itself reads no TypeScript beyond this file.
import 'tsx/cjs';
import { appConfig } from './scripts/native/appConfig';

export default appConfig;
