/*
 * Shows bottom sheets, a text sheet and a choice grid, each bound to its own piece of state. Two
 * selector sheets are mounted at the end and opened through refs, and each openModal call brings
 * the title, data, value and setter it needs. The text sheet works without a ref, as it takes its
 * button as a prop.
 */
import { useRef, useState } from 'react';
import { ChoiceGrid } from '@/components/fields/ChoiceGrid';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { ModalTextInputs } from '@/components/sheets/ModalTextInputs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { toggled } from '@/tools/lists';
import { Opener, Section } from './Section';
import { LONG_NAME } from './samples';

/**
 * Taken once at module load, so PreLoadDataManager has to be able to give its subjects by then.
 * The slice keeps at most 14.
 */
const subjects = PreLoadDataManager.getSubject().slice(0, 14);

export const SheetSection = () => {
  // One sheet serves both hours and level. Since a call carries its own setter, a choice reaches
  // the state of the button that opened the sheet.
  const single = useRef<ModalBottomSelectorHandle>(null);
  const several = useRef<ModalBottomSelectorHandle>(null);
  // Undefined until a choice is made, and the button then shows its prompt. The data mixes bare
  // numbers with an object whose id is the number 3, so an id must stay a number to fit this
  // state.
  const [hours, setHours] = useState<number>();
  const [level, setLevel] = useState('F4');
  const [levels, setLevels] = useState(['P1']);
  // While this is empty, the button shows the prompt in light gray; afterwards it shows the text
  // itself in dark gray.
  const [request, setRequest] = useState('');
  // Holds ids, not labels. The extra choice 'long' is kept in the same list as the real subjects,
  // so its id must not equal one of theirs.
  const [chosen, setChosen] = useState(['math']);

  const toggle = (id: string) => setChosen(toggled(chosen, id));

  return (
    <Section title="底部選單與選擇">
      <Opener
        word={`每堂時數：${hours ?? '請選擇'}`}
        onPress={() =>
          single.current?.openModal({
            title: '每堂時數',
            data: [
              1,
              1.5,
              2,
              2.5,
              {
                id: 3,
                name: '3',
                styledName: (
                  <Text>
                    3 <Text style={{ color: Colors.NotificationRed }}>尚餘2個名額</Text>
                  </Text>
                ),
              },
            ],
            value: hours,
            setValue: setHours,
          })
        }
      />
      <Opener
        word={`年級：${PreLoadDataManager.getStudentLevel(level)}`}
        onPress={() =>
          single.current?.openModal({
            title: '學生年級',
            data: PreLoadDataManager.studentLevel,
            value: level,
            setValue: setLevel,
          })
        }
      />
      <Opener
        word={`可教年級：${levels.length}個`}
        onPress={() =>
          several.current?.openModal({
            title: LONG_NAME,
            data: [...PreLoadDataManager.studentLevel, { id: 'long', name: LONG_NAME }],
            value: levels,
            setValue: setLevels,
          })
        }
      />
      <ModalTextInputs
        title="特別要求"
        placeholder="請填寫"
        preValue={request}
        setValue={setRequest}
        options={['有筆記', '有練習', '有耐性', '全職導師 +$60/h', '全英語上堂']}
        optionsEndText=", "
        button={
          <ButtonsRow color={request ? Colors.DarkGray : Colors.LightGray}>
            {request || '特別要求（選填）'}
          </ButtonsRow>
        }
      />
      <ChoiceGrid
        choices={[
          ...subjects.map(({ id, shortName }) => ({ id, label: shortName, selected: chosen.includes(id) })),
          { id: 'long', label: '數學延伸部分單元二', selected: chosen.includes('long') },
        ]}
        onPress={({ id }) => toggle(id)}
      />
      <ModalBottomSelector ref={single} />
      <ModalBottomSelector ref={several} isMultiSelect />
    </Section>
  );
};
