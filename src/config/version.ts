/** The number of this build: the stores' build number, and what the start compares with the newest published one. */
export const BUILD_NUMBER = 94;

export const VERSION_NAME = `1.0.${BUILD_NUMBER}`;
