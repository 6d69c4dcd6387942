/*
 * Shows the option lists in one section and the fields, buttons and full-screen notices in
 * another. The fields that matter for interaction are controlled: a choice or an edit goes to
 * React state through a setter and comes back as the value, and Result lines print some of that
 * state so that a change is visible. Lists and notices that have no button of their own are opened
 * through refs.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonDefault } from '@/components/buttons/ButtonDefault';
import { ButtonText } from '@/components/buttons/ButtonText';
import { WideButton } from '@/components/buttons/WideButton';
import { AlertsFull, type AlertsFullHandle } from '@/components/dialogs/AlertsFull';
import { BoxField } from '@/components/fields/BoxField';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { SliderRow, type SliderRowHandle } from '@/components/fields/SliderRow';
import { TextInputDefault } from '@/components/fields/TextInputDefault';
import { SelectorDefault } from '@/components/pickers/SelectorDefault';
import { ModalButton } from '@/components/sheets/ModalButton';
import { ModalOptionSelector, type ModalOptionSelectorHandle } from '@/components/sheets/ModalOptionSelector';
import type { OptionId } from '@/components/sheets/optionChoice';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Result } from './Result';
import { Opener, Section } from './Section';
import { LONG_NAME, LONG_TEXT, RULES } from './samples';

/**
 * Uses the name as the id as well, so the chosen ids can be printed without a lookup. The names in
 * one list must therefore differ, or two options would share an id.
 */
const namedBy = (names: readonly string[]) => names.map((name) => ({ id: name, name }));

/**
 * The index starts at 0 and the names at 1, so index 0 gives 第1中學 and index 19 gives 第20中學, enough
 * rows to make the list long.
 */
const SCHOOLS = namedBy(Array.from({ length: 20 }, (_, index) => `第${index + 1}中學`));
/**
 * The entry 其他 must stay spelled like the textInputId of the reason list below, which names the
 * option that goes with the text input. LONG_NAME puts an overlong option among short ones.
 */
const REASONS = namedBy(['時間不合適', '已找到其他導師', LONG_NAME, '學費太高', '其他']);

export const OptionSection = () => {
  // The reason list gets no button prop, so the opener below opens it through this ref. The school
  // list gets its button as a prop and needs no ref.
  const reasonList = useRef<ModalOptionSelectorHandle>(null);
  // The starting id has to be one of the SCHOOLS ids, here the one made from index 11. It is an
  // array even for a single choice, as the list hands over ids in the same form with and without
  // multiSelect.
  const [school, setSchool] = useState<OptionId[]>(['第12中學']);
  const [reasons, setReasons] = useState<OptionId[]>([]);
  // SelectorDefault takes one id rather than an array, and undefined stands for no choice yet.
  const [oneSchool, setOneSchool] = useState<string>();
  // The words typed for the option 其他, kept apart from the chosen ids.
  const [ownReason, setOwnReason] = useState('');
  return (
    <Section title="選項清單">
      <ModalOptionSelector
        title="中學"
        data={SCHOOLS}
        value={school}
        setValue={setSchool}
        checkEmpty
        button={<Result text={`中學：${school.join()}`} />}
      />
      <SelectorDefault
        title="單選"
        placeholder="請選擇"
        data={SCHOOLS}
        selectedItem={oneSchool}
        onPress={setOneSchool}
      />
      <Result text={`原因：${reasons.join('、')}（${ownReason}）`} />
      <Opener word="取消原因" onPress={() => reasonList.current?.openModal()} />
      <ModalOptionSelector
        ref={reasonList}
        title="取消原因"
        data={REASONS}
        value={reasons}
        multiSelect
        textInputId="其他"
        textInputValue={ownReason}
        isNotAllowToClose
        setValue={(ids, text) => {
          // The ids and the typed text arrive in one call and go to two states. Both must be
          // stored, since the list gets them back as value and textInputValue.
          setReasons(ids);
          // Leaving this out would keep the old text in the list and in the Result line.
          setOwnReason(text);
        }}
      />
    </Section>
  );
};

export const FieldSection = () => {
  // Both full-screen openers share this one AlertsFull, each passing its own options to openModal.
  const notice = useRef<AlertsFullHandle>(null);
  // Needed besides the fee state, because the reset button calls resetValue on the slider itself.
  const price = useRef<SliderRowHandle>(null);
  const [bank, setBank] = useState('恒生銀行');
  const [password, setPassword] = useState('');
  const [request, setRequest] = useState('');
  // Holds the id of the selected exam row, so it must start as one of the ids passed to
  // ButtonsSelectRow.
  const [exam, setExam] = useState('local');
  // Starts within the slider's range of 0 to 1000 and on one of its steps, as 280 is 28 steps of
  // 10. The Result line above the slider prints the same state, so it follows the thumb.
  const [fee, setFee] = useState(280);
  return (
    <Section title="欄位與按鈕">
      <Opener
        word="全屏守則"
        onPress={() =>
          notice.current?.openModal({
            title: '聊天室守則',
            titleRight: <Icon name="btn_info_blue_green" size={20} />,
            content: <ButtonsRow color={Colors.gray}>{RULES}</ButtonsRow>,
            padding: false,
            middleWord: '確定',
            cancelable: false,
            time: 3,
          })
        }
      />
      <Opener
        word="全屏三個選擇"
        onPress={() =>
          notice.current?.openModal({
            title: LONG_NAME,
            content: <ButtonsRow color={Colors.gray}>{LONG_TEXT}</ButtonsRow>,
            leftWord: '取消',
            rightWord: '繼續',
            middleWord: '了解更多',
          })
        }
      />
      <AlertsFull ref={notice} />
      <BoxField icon="icon_phone_grey" placeholder="電話號碼" keyboardType="number-pad" />
      <BoxField label="暱稱" placeholder="請輸入暱稱" defaultValue={LONG_NAME} />
      <BoxField readOnly label="已認證的電郵" value="tutor@example.com" />
      <BoxField multiline label="補充" placeholder="請註明" style={styles.lines} />
      <View style={styles.wide}>
        <TextInputDefault title="銀行名稱" placeholder="請輸入" value={bank} onChangeText={setBank} />
        <TextInputDefault
          title="密碼"
          placeholder="請輸入"
          value={password}
          onChangeText={setPassword}
          secureTextEntry
        />
        <TextInputDefault
          title="特別要求"
          placeholder="請填寫"
          value={request}
          onChangeText={setRequest}
          multiline
          isDynamicHeight
          options={['有筆記', '有練習', '有耐性', '全職導師', '全英語上堂']}
        />
        <ButtonDefault text="確定" />
      </View>
      <ModalButton
        button={<Result text="在畫面中央顯示" />}
        buttonStyle={styles.opener}
        modalJustifyContent="center"
      >
        <View style={styles.card}>
          <ButtonsRow color={Colors.gray}>{LONG_TEXT}</ButtonsRow>
        </View>
      </ModalButton>
      <ButtonText text="下一步" />
      <ButtonText text={LONG_NAME} style={{ backgroundColor: Colors.LightGray }} />
      <WideButton buttonType="btn_rectangle_green" buttonText="上傳收據" marginTop={0} />
      <WideButton buttonType="btn_rectangle_orange" buttonText="申請個案" />
      <WideButton buttonType="btn_rectangle_gray" buttonText="已申請" />
      <ButtonsSelectRow
        data={[
          { id: 'local', name: '本地課程' },
          { id: 'international', name: '國際課程' },
          { id: 'long', name: '樂器及其他興趣課程' },
        ]}
        value={exam}
        onPress={setExam}
      />
      <Result text={`每小時 $${fee}`} />
      <SliderRow
        ref={price}
        aria-label="每小時學費"
        minimumValue={0}
        maximumValue={1000}
        step={10}
        value={fee}
        onValueChange={setFee}
      />
      <Opener
        word="重設學費"
        onPress={() => {
          // The label and the slider are reset separately: this sets the state that the label
          // prints and the slider receives. The value 0 equals minimumValue, so it stays in range.
          setFee(0);
          // Setting the state only schedules a render, so this call reaches the slider while its
          // value prop is still the old fee.
          price.current?.resetValue();
        }}
      />
    </Section>
  );
};

const styles = StyleSheet.create({
  /** Undoes the section's margins, since these fields have the margins of a page themselves. */
  wide: { marginHorizontal: -30 },
  lines: { height: 100 },
  opener: { minHeight: 44, justifyContent: 'center' },
  card: { width: '80%', padding: 20, borderRadius: 10, backgroundColor: Colors.white },
});
