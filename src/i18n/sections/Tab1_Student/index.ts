export { PremiumBooking } from './PremiumBooking';
export { PremiumPoster } from './PremiumPoster';
export { StudentDailyCheckinPage } from './StudentDailyCheckinPage';
export { StudentMatchFlowInstruction } from './StudentMatchFlowInstruction';
export { StudentSpeedDatingHomePage } from './StudentSpeedDatingHomePage';
export { StudentSubjectHomePage } from './StudentSubjectHomePage';
