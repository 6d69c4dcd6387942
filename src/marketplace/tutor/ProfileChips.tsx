/*
 * Turns the subjects, levels and areas of a tutor into rows of chips. Each list is cleaned first,
 * then its ids are replaced by names.
 */
import { Chip, Chips } from '@/components/fields/Chips';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { TutorRecord } from '@/net/records';
import { getCorrectTeachYear } from './prices';
import { teachSubjectName } from './tutorFacts';

/**
 * Subjects without a name would be empty chips, so they are dropped. A subject is either a string
 * or an object; the object's key joins exam type and id, so equal ids in different exams don't
 * clash.
 */
export const SubjectChips = ({ subjects = [] }: { subjects: TutorRecord['Expected_Teach_Subject'] }) => (
  <Chips>
    {subjects
      .filter((subject) => teachSubjectName(subject) !== '')
      .map((subject) => (
        <Chip
          key={typeof subject === 'string' ? subject : `${subject.examType} ${subject.id}`}
          label={teachSubjectName(subject)}
        />
      ))}
  </Chips>
);

export const LevelChips = ({ levels }: { levels?: readonly string[] }) => (
  <Chips>
    {getCorrectTeachYear(levels).map((id) => (
      <Chip key={id} label={PreLoadDataManager.getTeachStudentLevelData(id)} />
    ))}
  </Chips>
);

/**
 * Takes one id or a list: "a" and ["a"] give the same chip. Empty ids are dropped.
 */
export const AreaChips = ({ areas = [] }: { areas?: string | readonly string[] }) => (
  <Chips>
    {[areas]
      .flat()
      .filter(Boolean)
      .map((id) => (
        <Chip
          key={id}
          label={PreLoadDataManager.getAddressName(id)}
          color={Colors.DimOrange}
          backgroundColor={Colors.OrangeExtraLight}
        />
      ))}
  </Chips>
);
