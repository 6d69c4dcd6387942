// Expo can read this file, but not the TypeScript files that it imports.
import 'tsx/cjs';
import { appConfig } from './scripts/native/appConfig';

export default appConfig;
