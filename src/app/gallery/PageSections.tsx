/*
 * Runs the paged list and the page frame against a pretend server inside the app, so that slow,
 * lost and late replies can be produced by hand. Both sections call usePlayedServer and each gets
 * a server of its own. Requests pass through reply, which answers, waits or fails according to the
 * tick boxes, and the results travel on through usePagedList, useLoad or page.submit as real ones
 * would.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Chip, Chips } from '@/components/fields/Chips';
import { TickBox } from '@/components/fields/TickBox';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Loaded } from '@/components/loading/Loaded';
import { PagedList } from '@/components/loading/PagedList';
import { useLoad } from '@/components/loading/useLoad';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { TopTabs } from '@/components/tabs/TopTabs';
import { done, type Result } from '@/net/results';
import { getRelativelyWidth } from '@/tools/layout';
import { Section } from './Section';
import { LONG_NAME, PRICE } from './samples';

/** Acts as a server whose replies can be held back or lost; `controls` are the buttons for that. */
const usePlayedServer = () => {
  // One state for both tick boxes, so delay and disconnection exclude each other, and unticking
  // either one opens the line.
  const [line, setLine] = useState<'open' | 'held' | 'lost'>('open');
  const [asked, setAsked] = useState(0);
  // The resolvers of the waiting requests, in the order they were asked. A ref suffices, as
  // nothing on the screen shows them.
  const held = useRef<(() => void)[]>([]);
  const reply = async <Value,>(value: Value): Promise<Result<Value>> => {
    // The updater form counts correctly even when several requests start from the same render.
    // Held and lost requests count too.
    setAsked((count) => count + 1);
    if (line === 'held') await new Promise<void>((resolve) => held.current.push(resolve));
    // The line is the one from the render that supplied this reply. A request held earlier
    // therefore succeeds on release, even if the line was set to lost in the meantime.
    return line === 'lost' ? { kind: 'noConnection' } : done(value);
  };
  const release = () => {
    // splice(0) empties the list and returns what was in it, so no request is released twice. The
    // reversal answers the newest first: of three held requests, the third resolves before the
    // second and the first, which shows how the callers cope with replies out of order.
    for (const resolve of held.current.splice(0).reverse()) resolve();
  };
  const controls = (
    <Chips style={styles.controls}>
      <TickBox label="延遲" isTicked={line === 'held'} onChange={(isOn) => setLine(isOn ? 'held' : 'open')} />
      <TickBox label="斷線" isTicked={line === 'lost'} onChange={(isOn) => setLine(isOn ? 'lost' : 'open')} />
      <Chip label="回覆" onPress={release} />
      <Chip label={`請求 ${asked}`} />
    </Chips>
  );
  return { reply, controls };
};

/**
 * The id of a tab is also the number of rows in its list, so choosing a tab sets the total
 * directly.
 */
const LISTS = [
  { id: 1000, name: '一千行' },
  { id: 3, name: '三行' },
  { id: 0, name: '沒有記錄' },
];

export const ListSection = () => {
  const server = usePlayedServer();
  const [total, setTotal] = useState(1000);
  // The total is the key, so each tab stands for a list of its own.
  const list = usePagedList<number>({
    key: total,
    pageSize: 50,
    // Rows are the numbers from 1 upwards, so the id of a row also says how many rows there are up
    // to it. The fetch below relies on this.
    idOf: (row) => row,
    // Without a last row it starts from 0. With a total of 1000, last 50 and size 50 it gives 51
    // to 100. With a total of 3 the first page is cut to 1, 2 and 3, and with 0 it is empty.
    fetch: ({ last = 0, size }) =>
      server.reply(Array.from({ length: Math.min(size, total - last) }, (_, place) => last + place + 1)),
  });
  return (
    <Section title="分頁清單">
      {server.controls}
      <View style={styles.screen}>
        <TopTabs tabs={LISTS} shown={total} onPress={setTotal} />
        <PagedList list={list} endText="沒有更多記錄">
          {(row) => (
            <LabelValueRow
              hasDivider
              label={`個案 ${row}/${total}`}
              value={row % 10 === 2 ? LONG_NAME : PRICE}
              style={styles.row}
            />
          )}
        </PagedList>
      </View>
    </Section>
  );
};

export const PageSection = () => {
  const server = usePlayedServer();
  const page = usePage();
  // The loader replies with 500 each time it runs, whatever was spent before.
  const balance = useLoad(() => server.reply(500));
  const [backs, setBacks] = useState(0);
  // The footer button passes true and the balance row false, so both kinds of submission can be
  // tried.
  const spend = async (pays: boolean) => {
    // Takes 100 off the balance shown, so 500 becomes 400. Before the balance has loaded it counts
    // as 0, which gives -100.
    const spent = await page.submit(() => server.reply((balance.value ?? 0) - 100), { pays });
    // Without a result the balance stays as it was. Otherwise the reply's value replaces it
    // without another load.
    if (spent) balance.update(() => spent.value);
  };
  return (
    <Section title="頁面框架">
      {server.controls}
      <View style={styles.screen}>
        <Page
          page={page}
          title="我的錢包"
          onBack={() => setBacks(backs + 1)}
          footer={<ButtonText text="付款" onPress={() => spend(true)} />}
        >
          <PageScroll refreshes={balance}>
            <Loaded load={balance}>
              {(amount) => <LabelValueRow label="結餘" value={`$${amount}`} onPress={() => spend(false)} />}
            </Loaded>
            <LabelValueRow label={`已返回 ${backs} 次`} />
          </PageScroll>
        </Page>
      </View>
    </Section>
  );
};

const styles = StyleSheet.create({
  controls: { columnGap: 12 },
  screen: { height: 520, marginHorizontal: -getRelativelyWidth(30) },
  row: { minHeight: 56, marginHorizontal: 30 },
});
