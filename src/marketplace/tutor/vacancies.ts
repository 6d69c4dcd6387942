/** How many more students a tutor can say there is room for. */
export const VACANCIES = [1, 2, 3, 4, 5, 6, 7];
