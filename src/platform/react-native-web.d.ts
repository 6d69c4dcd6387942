/** What the app takes from `react-native-web` that React Native doesn't have. */
declare module 'react-native-web' {
  export const InteractionManager: { setDeadline(milliseconds: number): void };
}
