/** Why the guest signed up: "Notes" or "Video" if one of those pages asked for it. */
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
