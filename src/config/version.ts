/** The build number in the app stores. At the start the app compares it with the newest published one. */
export const BUILD_NUMBER = 94;

export const VERSION_NAME = `1.0.${BUILD_NUMBER}`;
