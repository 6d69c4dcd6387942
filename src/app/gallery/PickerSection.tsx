/*
 * Draws two buttons that open the subject picker and the location picker, with the current choice
 * printed in each button's word. A press calls openModal through a ref and hands over the state of
 * the latest render together with a setter. The picker answers through that setter, the section
 * renders again, and the word follows.
 */
import { useRef, useState } from 'react';
import { ModalLocationList, type ModalLocationListHandle } from '@/components/pickers/ModalLocationList';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { Opener, Section } from './Section';

export const PickerSection = () => {
  const subjectList = useRef<ModalSubjectListHandle>(null);
  const areaList = useRef<ModalLocationListHandle>(null);
  const [subjects, setSubjects] = useState<readonly string[]>([]);
  const [subject, setSubject] = useState('');
  const [areas, setAreas] = useState<readonly string[]>(['lam_tin']);

  return (
    <Section title="科目與地區">
      <Opener
        word={`補習科目：${[...subjects, subject].join(' ')}`}
        onPress={() =>
          subjectList.current?.openModal({
            title: '請選擇科目',
            value: subjects,
            otherValue: subject,
            // Listed subjects and free text come back together, and both are kept so that the next
            // opening starts from them. With ['math'] and 'abc' the word ends in 'math abc'.
            setValue: (chosen, otherText) => {
              setSubjects(chosen);
              setSubject(otherText);
            },
          })
        }
      />
      <Opener
        word={`補習地區：${areas.map(PreLoadDataManager.getAddressName).join(' ')}`}
        onPress={() => areaList.current?.openModal({ title: '請選擇地區', value: areas, setValue: setAreas })}
      />
      <ModalSubjectList ref={subjectList} isOther showIELTS showTabBar showINTLExamType showPrimary />
      <ModalLocationList ref={areaList} limit={10} />
    </Section>
  );
};
