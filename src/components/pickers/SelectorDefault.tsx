import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { deleteItemFromArray, toggled } from '@/tools/lists';
import { Buttons } from '../buttons/Buttons';
import { Chip, Chips } from '../fields/Chips';
import { Modals } from '../layers/Modals';
import { LabelValueRow } from '../lists/LabelValueRow';
import { Sizes } from '../Sizes';
import { OptionRow } from '../sheets/OptionRow';
import { TopTabs } from '../tabs/TopTabs';
import { ButtonsRow } from '../text/ButtonsRow';

type Options = readonly { id: string; name: string }[];

interface Group {
  name: string;
  value: Options;
}

type Choice =
  | { multSelect: true; selectedItem: readonly string[]; onPress: (ids: string[]) => void }
  | { multSelect?: false; selectedItem?: string; onPress: (id: string) => void };

type SelectorDefaultProps<Key extends string> = Choice & {
  title: string;
  /** The heading of the list. Also shown if the choice isn't among the options. */
  placeholder: string;
  data: Options | ({ key: readonly Key[] } & Record<NoInfer<Key>, Group>);
};

/** A field for choosing one or several options from a list, which can have groups. */
export const SelectorDefault = <Key extends string>(props: SelectorDefaultProps<Key>) => {
  const { title, placeholder, data } = props;
  const [openings, setOpenings] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const groups: Group[] = 'key' in data ? data.key.map((key) => data[key]) : [{ name: '', value: data }];
  const nameOf = (id?: string) =>
    groups.flatMap(({ value }) => value).findLast((option) => option.id === id)?.name ?? placeholder;
  const open = () => {
    setOpenings(openings + 1);
    setIsOpen(true);
  };
  const close = () => setIsOpen(false);

  return (
    <View style={styles.field}>
      {props.multSelect ? (
        <>
          <LabelValueRow bold label={title} value={<AddButton title={title} onPress={open} />} />
          <ScrollView nestedScrollEnabled style={styles.chipArea}>
            <Chips>
              {props.selectedItem.map((id) => (
                <Chip
                  key={id}
                  label={nameOf(id)}
                  cross="✘"
                  backgroundColor={AppStatusManager.getColor()}
                  onRemove={() => props.onPress(deleteItemFromArray(props.selectedItem, id))}
                />
              ))}
            </Chips>
          </ScrollView>
        </>
      ) : (
        <Buttons onPress={open}>
          <LabelValueRow label={title} value={`${nameOf(props.selectedItem)} ▼`} />
        </Buttons>
      )}
      <Modals isVisible={isOpen} label={placeholder} cancel={close} justifyContent="center">
        <Selector key={openings} heading={placeholder} groups={groups} choice={props} close={close} />
      </Modals>
    </View>
  );
};

const AddButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Buttons
    aria-label={t('General.add') + title}
    style={[styles.add, { borderColor: AppStatusManager.getColor() }]}
    hitSlop={8}
    onPress={onPress}
  >
    <ButtonsRow size={Sizes.T7} color={AppStatusManager.getColor()}>{`+ ${t('General.add')}`}</ButtonsRow>
  </Buttons>
);

interface SelectorProps {
  heading: string;
  groups: readonly Group[];
  choice: Choice;
  close: () => void;
}

/** Changes a copy of the choice. The field gets it only when the user confirms. */
const Selector = ({ heading, groups, choice, close }: SelectorProps) => {
  const [chosen, setChosen] = useState([choice.selectedItem ?? []].flat());
  const [shown, setShown] = useState(0);
  const options = groups[shown]?.value ?? [];
  const pick = (id: string) => {
    if (choice.multSelect) return setChosen(toggled(chosen, id));
    choice.onPress(id);
    close();
  };
  return (
    <View style={styles.card}>
      <ButtonsRow
        bold
        role="heading"
        color={Colors.white}
        viewStyles={[styles.bar, { backgroundColor: AppStatusManager.getDarkColor() }]}
      >
        {heading}
      </ButtonsRow>
      {groups.length > 1 && (
        <TopTabs
          tabs={groups.map(({ name }, id) => ({ id, name }))}
          shown={shown}
          isIdleBold={false}
          onPress={setShown}
        />
      )}
      <ScrollView key={shown} style={styles.options}>
        {options.map(({ id, name }) => (
          <OptionRow
            key={id}
            label={name}
            role={choice.multSelect ? 'checkbox' : 'radio'}
            isChosen={chosen.includes(id)}
            height={44}
            fill={AppStatusManager.getColor()}
            color={Colors.black}
            onPress={() => pick(id)}
          />
        ))}
      </ScrollView>
      {choice.multSelect && (
        <View style={styles.buttons}>
          <Buttons
            viewStyles={styles.half}
            style={styles.bar}
            onPress={() => setChosen(chosen.length > 0 ? [] : options.map(({ id }) => id))}
          >
            <ButtonsRow
              color={Colors.RegularGray}
              tx={chosen.length > 0 ? 'General.reset' : 'Selector.all'}
            />
          </Buttons>
          <Buttons
            viewStyles={styles.half}
            style={styles.bar}
            onPress={() => {
              choice.onPress(chosen);
              close();
            }}
          >
            <ButtonsRow bold color={Colors.Trousers} tx="General.confirm2" />
          </Buttons>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { paddingVertical: 6, borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  chipArea: { height: 0.075 * ScreenDimensions.height, flexGrow: 0, marginBottom: 4 },
  add: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 14,
  },
  card: { width: '80%', overflow: 'hidden', borderRadius: 14, backgroundColor: Colors.white },
  bar: { height: 50, alignItems: 'center', justifyContent: 'center' },
  options: { maxHeight: 0.57 * ScreenDimensions.height + 8 },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  half: { flex: 1 },
});
