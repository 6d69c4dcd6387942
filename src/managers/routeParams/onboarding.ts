/** Where the sign-up began, such as a note that a guest wanted. */
type Origin = { source?: string } | undefined;

export type OnboardingRoutes = {
  StudentWelcomePage: undefined;
  StudentLastPage: undefined;
  TutorWellcomePage: Origin;
  TutorSexPage: undefined;
  TutorEducationalPage: undefined;
  TutorExamPage: undefined;
  TutorTeachingPage: undefined;
  StudentPreferedSubjectsPage: undefined;
  StudentLocationPage: undefined;
  StudentYearPage: undefined;
  StudentSexPage: Origin;
  StudentFinishPage: undefined;
};
