/*
 * Shows small components with sample data in two independent sections: one for carousel, tabs and
 * table, the other for countdowns, stars, tick box, chips and label rows. Each section keeps its
 * own state and passes values down with setters, so what a component reports comes back to it as a
 * new render. LONG_NAME turns up in both, as a panel title, a table cell, a chip and a row value,
 * among others.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip, Chips } from '@/components/fields/Chips';
import { Stars, StarsInput } from '@/components/fields/Stars';
import { TickBox } from '@/components/fields/TickBox';
import { Carousel } from '@/components/lists/Carousel';
import { FigureTable } from '@/components/lists/FigureTable';
import { FoldingPanel } from '@/components/lists/FoldingPanel';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Tooltip } from '@/components/text/Tooltip';
import { Countdown } from '@/components/time/Countdown';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { now } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import { without } from '@/tools/lists';
import { Result } from './Result';
import { Section } from './Section';
import { LONG_NAME, LONG_TEXT, PRICE } from './samples';

/**
 * The const assertion keeps the literal names in the type. Without it the elements would widen to
 * string, which a prop limited to known icon names refuses.
 */
const BANNERS = ['icon_lesson_empty', 'icon_empty_list', 'icon_apply_case_success'] as const;
const TABS = [
  { id: 'single', name: '一對一' },
  { id: 'group', name: '小組' },
  { id: 'long', name: '樂器及其他興趣課程' },
];

export const TabSection = () => {
  // Has to hold an id from TABS. A press on TopTabs and a swipe on TabPages both set it, which
  // keeps the strip and the page in step.
  const [tab, setTab] = useState('single');
  return (
    <Section title="分頁、輪播與表格">
      <Carousel turnsAfter={6000}>
        {BANNERS.map((name) => (
          <View key={name} style={styles.banner}>
            <Icon name={name} size={72} />
          </View>
        ))}
      </Carousel>
      <TopTabs tabs={TABS} shown={tab} onPress={setTab} />
      <TabPages tabs={TABS} shown={tab} onSwipe={setTab} fills={false}>
        {(id) => (
          <FoldingPanel title={id === 'long' ? LONG_NAME : '本地課程'} startsOpen={id === 'single'}>
            <FigureTable
              head={['', '4堂', '10堂']}
              rows={[
                ['小一至小六', '$300', '$600'],
                ['中一至中三', '$400', '$800'],
                [LONG_NAME, '$500', '$1,000'],
              ]}
              widths={[2, 1, 1]}
            />
          </FoldingPanel>
        )}
      </TabPages>
    </Section>
  );
};

export const PieceSection = () => {
  // The function itself is passed, not its result, so React calls it once on mount. Calling now()
  // in the render instead would push both deadlines further away with each new render.
  const [openedAt] = useState(now);
  // Turns true when the shorter countdown ends, and nothing here turns it back until the section
  // mounts again.
  const [hasEnded, setHasEnded] = useState(false);
  const [stars, setStars] = useState(0);
  // Shared by the tick box and the second chip, so changing either one changes both.
  const [isOnline, setIsOnline] = useState(false);
  // A name is both the React key of its chip and the value to remove it by, so the names must
  // differ.
  const [areas, setAreas] = useState(['旺角', '藍田', LONG_NAME]);
  return (
    <Section title="小組件">
      <Countdown deadline={openedAt + 50 * HOUR} />
      <Countdown
        deadline={openedAt + 3000}
        units={['hours', 'minutes', 'seconds']}
        tileColor={Colors.SecondaryOrange}
        onEnd={() => setHasEnded(true)}
      />
      <Result text={hasEnded ? '時間已到' : '倒數中'} />
      <Stars value={3.6} />
      <StarsInput label="教學表現" value={stars} onChange={setStars} />
      <TickBox label={LONG_NAME} isTicked={isOnline} onChange={setIsOnline} />
      <Chips>
        <Chip label="#數學" />
        <Chip label="視像補習" isSelected={isOnline} onPress={() => setIsOnline(!isOnline)} />
        {areas.map((area) => (
          <Chip key={area} label={area} onRemove={() => setAreas(without(areas, area))} />
        ))}
      </Chips>
      <View>
        <LabelValueRow
          hasDivider
          bold
          label="學費"
          hint={<Tooltip label="學費說明" text={LONG_TEXT} />}
          value={PRICE}
        />
        <LabelValueRow hasDivider label="學校" value={LONG_NAME} />
        <LabelValueRow icon="icon_lock" label="密碼" value="更改" onPress={() => {}} />
      </View>
    </Section>
  );
};

const styles = StyleSheet.create({
  banner: {
    height: 120,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Background1,
  },
});
