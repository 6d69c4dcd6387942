/** A student's profile. Every field may be missing until the student has filled it in. */
export interface StudentProfile {
  /** "student", or "parent" when a parent uses the account. */
  Role?: string;
  Subjects?: string[];
  Subjects_Other?: string | null;
  Location?: string[];
  TutorialMode1?: number;
  /** The student's level. */
  Year?: string | string[];
  Sex?: string;
}

/** A profile as the server sends it. */
export interface StudentRecord extends StudentProfile {
  PostsProfile?: { selfIntro?: string };
}

/** Fields to change; the others stay. */
export interface StudentChanges extends StudentProfile {
  /** The dot is part of the key. */
  'PostsProfile.selfIntro'?: string;
}
