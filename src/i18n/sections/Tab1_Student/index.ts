export { HomePage } from './HomePage';
export { PremiumBooking } from './PremiumBooking';
export { PremiumPoster } from './PremiumPoster';
export { StudentSpeedDatingHomePage } from './StudentSpeedDatingHomePage';
