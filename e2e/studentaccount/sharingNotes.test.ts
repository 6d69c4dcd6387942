/*
 * Acts as a student on simulated phones: publishing, liking, commenting on and deleting shared
 * posts, opening notes as a guest and deleting the account. The tests share one `journey`, but
 * open their own phones from it. Faults come either from `scene`, which steers the next matching
 * call to the server, or from the page's own request routing, and they are armed before the tap
 * that sends the request. Results are checked both on the screen and in `server.world`, whose
 * objects the tests read directly.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { t } from '@/i18n/Translations';
import { startJourneys } from '../support/journey';
import { button, doubleTap, pullDown } from '../support/phone';
import { openRoute } from '../support/steps';

const journey = startJourneys();
const { openAs } = journey;

/**
 * Parameters travel as JSON inside the query, so they are encoded to keep quotes, braces and
 * ampersands from breaking it: `at('X', { a: 1 })` gives `?route=X&params=%7B%22a%22%3A1%7D`. The
 * route goes in as it is and must therefore be a plain word.
 */
const at = (route: string, params: object) =>
  `?route=${route}&params=${encodeURIComponent(JSON.stringify(params))}`;

/**
 * The home must be on screen first, so the detail page opens on top of it and closing the page
 * leads back there. Call it when the phone is on its way to the home; from elsewhere the wait does
 * not end well.
 */
const goTo = async (
  phone: Page,
  route: 'StudentSharePostsDetail',
  params: { PID: number; isEditable?: boolean },
) => {
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  await openRoute(phone, route, params);
};

// Publishing takes three attempts: the first loses a photo, the second loses the reply to the
// final acknowledgement, and the third goes through. One finished post must come of it.
test('a student publishes a post once, whatever fails on the way', async () => {
  const { scene, server } = journey;
  const author = await openAs('STUDENT', 1001, { path: '?os=ios' });
  await journey.waitForRoute(author, 'StudentSubjectHome');
  await openRoute(author, 'StudentSharePostsImageSelectPage', { max: 10 });
  for (const name of ['相片1', '相片2']) await author.getByRole('checkbox', { name, exact: true }).click();
  await button(author, '選擇好了').click();
  await button(author, '相片2').scrollIntoViewIfNeeded();
  await button(author, '選擇封面').click();
  await author.getByRole('textbox').fill('我的化學筆記');
  // The page's routing answers this upload itself, so the server does not see it and stores no
  // file under `posts/`.
  await author.route('**/objects/posts/*/0?*', (upload) => upload.fulfill({ status: 500 }));
  await button(author, '發佈').click();
  await author.getByText('未能發佈').waitFor();
  // The photos go one after the other, so the second has never left.
  expect([...server.world.files.keys()].filter((name) => name.startsWith('posts/'))).toEqual([]);
  // Without this the first photo would go on failing in the attempts below.
  await author.unrouteAll();
  await button(author, '確認').click();
  // This time the server does its work and the phone does not hear of it, so the next tap on 發佈
  // repeats something that has already happened.
  scene.next('posts/ackPostUploadCompleted').actThenCut();
  await button(author, '發佈').click();
  await button(author, '確認').click();
  await button(author, '相片1').scrollIntoViewIfNeeded();
  // `count()` reads the page at once and does not retry, so the cover label has to be gone before
  // the absence of the cover button is checked.
  await author.getByText(t('SharedPosts.composer.cover'), { exact: true }).waitFor({ state: 'hidden' });
  expect(await button(author, '選擇封面').count()).toBe(0);
  await button(author, '發佈').click();
  await author.getByText('已成功發佈').waitFor();
  await button(author, '確認').click();

  // Posts still waiting for their photos are left out, so an attempt that was begun and abandoned
  // does not count as a publication.
  const published = server.world.posts.filter(
    (post) => post.Content === '我的化學筆記' && !post.awaitsPhotos,
  );
  // One inner list means one post. Its photos keep the order of choice, and the second is the
  // cover because 選擇封面 was tapped on 相片2: `[false, true]`.
  expect(published.map(({ ImageList }) => ImageList.map(({ isCover }) => isCover))).toEqual([[false, true]]);
  const PID = published[0]?.PID ?? 0;
  const png = server.world.files.get(`posts/${PID}/0`)?.bytes;
  // A PNG starts with an 8-byte signature, followed by the 4-byte length and 4-byte name of its
  // header chunk. Width and height come next as big-endian numbers, at bytes 16 and 20. If no file
  // was stored, both are undefined and the comparison fails.
  expect([png?.readUInt32BE(16), png?.readUInt32BE(20)]).toEqual([957, 718]);
});

test('Android’s own picker brings the photos of a post, in their order', async () => {
  const author = await openAs('STUDENT', 1001);
  await journey.waitForRoute(author, 'StudentSubjectHome');
  await author.evaluate(() => tevrin.show('StudentSharePostsHomePage'));
  // Screenshots serve as real PNG files. At a height of 50, widths of 100 and 200 give the ratios
  // 2 and 4, so the stored ratios reveal the order of the photos.
  const photoOf = async (width: number) => ({
    name: `${width}.png`,
    mimeType: 'image/png',
    buffer: await author.screenshot({ clip: { x: 0, y: 0, width, height: 50 } }),
  });
  // The listener has to exist before the tap that opens the chooser. Awaiting it here would block,
  // as that tap is still to come.
  const chooser = author.waitForEvent('filechooser');
  await button(author, '新增筆記').click();
  await (await chooser).setFiles([await photoOf(100), await photoOf(200)]);
  await author.getByRole('textbox').fill('我的物理筆記');
  await button(author, '發佈').click();
  await author.getByText('已成功發佈').waitFor();
  await button(author, '確認').click();
  await journey.waitForRoute(author, 'StudentResourceHome');
  const post = journey.server.world.posts.find(({ Content }) => Content === '我的物理筆記');
  expect(post?.ImageList.map(({ aspectRatio }) => aspectRatio)).toEqual([2, 4]);
});

test('a student on a slow phone flings the photos to their end as they appear, and gets more', async () => {
  const author = await openAs('STUDENT', 1001);
  await journey.waitForRoute(author, 'StudentSubjectHome');
  // Installed before the page opens, so that photo 20 is caught as it enters the document. The
  // callback climbs to the nearest ancestor that scrolls and jumps to its end. It disconnects
  // first, so this happens once. The scroll event sent by hand is handled before the busy listener
  // is added, which leaves that listener's single use to the browser's own event.
  await author.evaluate(() => {
    const observer = new MutationObserver(() => {
      let list = document.querySelector('[aria-label="相片20"]');
      while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
      if (!list) return;
      observer.disconnect();
      list.scrollTop = list.scrollHeight;
      list.dispatchEvent(new Event('scroll'));
      // Keeps the phone busy until the scrolling has ended.
      list.addEventListener(
        'scroll',
        () => {
          for (const began = performance.now(); performance.now() < began + 150; );
        },
        { once: true },
      );
    });
    observer.observe(document.body, { childList: true, subtree: true });
  });
  await openRoute(author, 'StudentSharePostsImageSelectPage');
  // Photo 21 is evidence that reaching the end still loaded more photos.
  await author.getByRole('checkbox', { name: '相片21' }).waitFor();
});

test('photos chosen for a note stay chosen when the grid is pulled down', async () => {
  const author = await openAs('STUDENT', 1001);
  await journey.waitForRoute(author, 'StudentSubjectHome');
  await openRoute(author, 'StudentSharePostsImageSelectPage');
  const photo = (place: number) => author.getByRole('checkbox', { name: `相片${place}`, exact: true });
  // Scrolling step by step lets the grid load further photos, so that 45 exists when it is tapped.
  // Photo 45 becomes the first choice and photo 1 the second; photo 2 must then be number 3. Had
  // the refresh forgotten photo 45, it would be number 2.
  for (const place of [20, 40]) await photo(place).scrollIntoViewIfNeeded();
  for (const place of [45, 1]) await photo(place).click();
  await pullDown(author, photo(1));
  await photo(2).click();
  await photo(2).getByText('3').waitFor();
});

test('a reader likes a post and comments on it, once; its author edits and deletes it', async () => {
  const { scene, server } = journey;
  const PID = 9002;
  // This is the server's own object, not a copy fetched by a phone, so the checks further down see
  // later likes, comments and edits in it.
  const post = server.world.posts.find((each) => each.PID === PID);
  const reader = await openAs('STUDENT', 1002);
  await goTo(reader, 'StudentSharePostsDetail', { PID });
  // The reply is held so that both taps fall while the like is unanswered. Account 1101 already
  // likes the post, so one more like makes 2; a second tap that took it back would leave 1.
  const liked = scene.next('posts/userLikePost').hold();
  await doubleTap(reader.getByRole('checkbox', { name: '讚好' }));
  liked.release();
  await reader.getByRole('checkbox', { name: '讚好', checked: true }).getByText('2').waitFor();
  await reader.getByRole('textbox').fill('好有用');
  // The comment is stored but its reply is lost, and the button is tapped twice as well. The count
  // must still come to 1.
  scene.next('posts/addPostComment').actThenCut();
  await doubleTap(button(reader, '送出留言'));
  await reader.getByText('1則留言').waitFor();
  expect(await reader.getByRole('textbox').inputValue()).toBe('');
  await reader.getByRole('textbox').fill('多謝');
  const added = scene.next('posts/addPostComment').hold();
  await button(reader, '送出留言').click();
  // Leaving the page before the request has reached the server would test a comment that was
  // perhaps not sent at all.
  await added.arrived;
  await reader.keyboard.press('Escape');
  await journey.waitForRoute(reader, 'StudentSubjectHome');
  added.release();
  // What the server sends after the held reply shows that this has arrived.
  await goTo(reader, 'StudentSharePostsDetail', { PID: 9001 });
  await reader.getByText('1則留言').waitFor();
  await openRoute(reader, 'StudentSharePostsDetail', { PID });
  await reader.getByText('2則留言').waitFor();
  expect(await reader.getByRole('textbox').inputValue()).toBe('');
  await button(reader, '相片1').click();
  expect(post).toMatchObject({
    likedBy: [1101, 1002],
    comments: [{ Content: '好有用' }, { Content: '多謝' }],
  });

  const author = await openAs('STUDENT', 1001);
  await goTo(author, 'StudentSharePostsDetail', { PID, isEditable: true });
  await button(author, '更多選項').click();
  await button(author, '編輯簡介').click();
  await author.getByRole('textbox', { name: '編輯簡介' }).fill('化學筆記第二版');
  await button(author, '確認').click();
  // Polled because the tap returns before the server has stored the new text.
  await expect.poll(() => post?.Content).toBe('化學筆記第二版');
  await button(author, '更多選項').click();
  // The post is gone although the phone gets no reply. It must still return to the home, and
  // opening the post again must say that it no longer exists.
  scene.next('posts/deletePost').actThenCut();
  await button(author, '刪除筆記').click();
  await journey.waitForRoute(author, 'StudentSubjectHome');
  await goTo(author, 'StudentSharePostsDetail', { PID });
  await author.getByText('這篇筆記已不存在').waitFor();
  await button(author, '確認').click();
  await journey.waitForRoute(author, 'StudentSubjectHome');
});

test('a guest opens a note of the subject that a link names without logging in, and keeps the list when it cannot be renewed', async () => {
  // Navigation is nested: the outer `screen` picks the section, the inner one the page in it, and
  // only the innermost `params` reach the page with the subject.
  const path = at('AfterLoginStudentMain', {
    screen: 'StudentResourceHome',
    params: { screen: 'StudentResourceHome', params: { subject: 'biology' } },
  });
  const guest = await journey.open({ path, storage: { userType: 'STUDENT' } });
  await guest.getByRole('radio', { checked: true }).getByText('生物').waitFor();
  await button(guest, '免費下載 中四').click();
  // Listening on the context instead of the page also catches a request from a new page that the
  // tap opens.
  const opened = guest.context().waitForEvent('request', (request) => request.url().includes('DSE_Biology'));
  await button(guest, '略過').click();
  await opened;

  // Another subject is chosen first, so that biology is unchecked and can be picked again from the
  // kept list.
  await guest.getByRole('radio').first().click();
  await guest.route('**/NotesSubject/Free', (request) => request.abort());
  await guest.getByRole('tab', { name: '主頁' }).click();
  // Registered before the tab is tapped, since the refresh may fail at once.
  const refused = guest.waitForEvent('requestfailed', (request) => request.url().includes('NotesSubject'));
  await guest.getByRole('tab', { name: '資源' }).click();
  await refused;
  await guest.getByRole('radio', { checked: false }).getByText('生物').click();
  await button(guest, '免費下載 中四').waitFor();
  expect(await guest.getByText(t('Kit.refreshFailed')).count()).toBe(0);
});

test('a student deletes the account with the right number only, and stays out after a restart', async () => {
  const phone = await openAs('STUDENT', 1002);
  await phone.getByRole('tab', { name: '帳戶' }).click();
  await button(phone, '帳戶設定').click();
  const confirmDeletion = async (number = '') => {
    await button(phone, '刪除我的帳戶').click();
    await button(phone, '我不想預繳學費').click();
    await phone.getByLabel('電話號碼', { exact: true }).fill(number);
    await button(phone, '確認').click();
  };
  await confirmDeletion('20000000');
  await phone.getByText(/^刪除申請失敗\(.+\)$/).waitFor();
  await button(phone, '確認').click();
  // The number is read from the account itself. The one tried before must differ from it for the
  // refusal to mean anything.
  await confirmDeletion(journey.account('STUDENT', 1002).Phone);
  await phone.getByText(/^刪除申請成功/).waitFor();
  await button(phone, '確認').click();
  await journey.waitForRoute(phone, 'StartPage');
  // A reload stands for the restart; landing on the start page again shows that no login was left
  // on the phone.
  await phone.reload();
  await journey.waitForRoute(phone, 'StartPage');
});
