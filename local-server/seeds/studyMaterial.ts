/*
 * Lists the free notes and videos, grouped by subject, with addresses derived from their ids.
 * Items with a picture borrow one from the seeded posts, so the number given to `cover` is a place
 * in `NOTES`: 0 is the note on quadratic equations.
 */
import type { StudyItem } from '@/net/records';

/** One of the pictures of the seeded posts. */
const cover = (place: number) => `/app/img/posts/${place}.svg`;

/**
 * The id is also the file name in the address, so it has to be unique among the notes. Without an
 * author the field is undefined.
 */
const note = (id: string, title: string, view_count: number, author?: string): StudyItem => ({
  id,
  title,
  author,
  view_count,
  url: `https://notes.tevrin.example/${id}.pdf`,
});

/**
 * Works like `note`, but the address has no file extension.
 */
const video = (id: string, title: string, view_count: number, author?: string): StudyItem => ({
  id,
  title,
  author,
  view_count,
  url: `https://videos.tevrin.example/${id}`,
});

/** Free notes by subject. `subject_list` is the order in which the subjects are shown. */
export const freeNotes = {
  subject_list: ['english_overall', 'chinese_overall', 'math', 'physics', 'chemistry', 'biology'],
  english_overall: [
    { ...note('DSE_English_NA_009', 'F6', 1240, 'Miss Wong'), image: cover(1) },
    { ...note('DSE_English_NA_010', 'F5', 860), image: cover(8) },
    note('DSE_English_NA_001', 'F4', 312),
  ],
  chinese_overall: [{ ...note('DSE_Chinese_NA_001', 'F6', 705, '李老師'), image: cover(2) }],
  math: [
    { ...note('DSE_Math_NA_001', 'F6', 938), image: cover(0) },
    { ...note('DSE_Math_NA_002', 'F3', 421, 'Mr. Ho'), image: cover(7) },
  ],
  physics: [{ ...note('DSE_Physics_NA_001', 'F5', 276), image: cover(6) }],
  chemistry: [{ ...note('DSE_Chemistry_NA_001', 'F4', 198, 'N/A'), image: cover(3) }],
  biology: [{ ...note('DSE_Biology_NA_001', 'F4', 143), image: cover(4) }],
};

/**
 * Each entry of `subject_list` needs a list under the same key, so a new subject has to be added
 * in both places.
 */
export const freeVideos = {
  subject_list: ['math', 'physics'],
  math: [
    { ...video('DSE_Math_V_001', '二次方程一次學懂', 1530, 'Mr. Ho'), image: cover(0) },
    video('DSE_Math_V_002', '機率入門', 640),
  ],
  physics: [video('DSE_Physics_V_001', '力與運動', 488, 'Miss Wong')],
};
