interface StudyItem {
  id: string;
  /** A level of a note, or the name of a video. */
  title: string;
  author?: string;
  view_count: number;
  url: string;
}

const note = (id: string, title: string, view_count: number, author?: string): StudyItem => ({
  id,
  title,
  author,
  view_count,
  url: `https://notes.tevrin.example/${id}.pdf`,
});

const video = (id: string, title: string, view_count: number, author?: string): StudyItem => ({
  id,
  title,
  author,
  view_count,
  url: `https://videos.tevrin.example/${id}`,
});

/** Free notes by subject, in the order in which the subjects are offered. */
export const freeNotes = {
  subject_list: ['english_overall', 'chinese_overall', 'math'],
  english_overall: [
    note('DSE_English_NA_009', 'F6', 1240, 'Miss Wong'),
    note('DSE_English_NA_010', 'F5', 860),
    note('DSE_English_NA_001', 'F4', 312),
  ],
  chinese_overall: [note('DSE_Chinese_NA_001', 'F6', 705, '李老師')],
  math: [note('DSE_Math_NA_001', 'F6', 938), note('DSE_Math_NA_002', 'F3', 421, 'Mr. Ho')],
};

export const freeVideos = {
  subject_list: ['math', 'physics'],
  math: [
    video('DSE_Math_V_001', '二次方程一次學懂', 1530, 'Mr. Ho'),
    video('DSE_Math_V_002', '機率入門', 640),
  ],
  physics: [video('DSE_Physics_V_001', '力與運動', 488, 'Miss Wong')],
};
