export const words = textsOf('LiveCourse');
