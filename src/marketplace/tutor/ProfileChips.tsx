import { Chip, Chips } from '@/components/fields/Chips';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { TutorRecord } from '@/net/records';
import { getCorrectTeachYear } from './prices';
import { teachSubjectName, teachSubjects } from './tutorFacts';

export const SubjectChips = ({ subjects }: { subjects: TutorRecord['Expected_Teach_Subject'] }) => (
  <Chips>
    {teachSubjects(subjects).map((subject) => (
      <Chip key={`${subject.examType} ${subject.id}`} label={teachSubjectName(subject)} />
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
