import type { PostPicture, SharePostComment } from '@/net/records';
import { HOUR } from '@/tools/durations';

export interface Post {
  PID: number;
  UID: number;
  Content: string;
  LastUpdate: number;
  /** An address without a host is a picture on this server. */
  ImageList: PostPicture[];
  likedBy: number[];
  comments: SharePostComment[];
  /** True until the author's app has reported that the photos are uploaded. Nobody sees the post before. */
  awaitsPhotos?: boolean;
}

/** The seeded posts: each a title, and the lines on its page. */
export const NOTES: [title: string, ...lines: string[]][] = [
  ['二次方程溫習重點', 'ax² + bx + c = 0', 'Δ = b² − 4ac', '兩根之和 = −b/a', '兩根之積 = c/a'],
  ['英文時態一覽表', 'I write', 'I am writing', 'I wrote', 'I have written', 'I will write'],
  ['十二篇範文筆記', '先讀題解', '再記字詞', '最後比較主旨'],
  ['化學鍵結構圖', '離子鍵：NaCl', '共價鍵：H₂O', '金屬鍵：Cu', '氫鍵：冰'],
  ['細胞分裂比較', '有絲分裂', '2n → 2n，兩個細胞', '減數分裂', '2n → n，四個細胞', '考點：互換'],
  ['供求曲線例題', '需求升，價格升', '供應升，價格跌', '交點就是均衡'],
  ['力學公式整理', 'v = u + at', 'F = ma', 'p = mv', 'W = Fs'],
  ['三角函數口訣', 'sin = 對 ÷ 斜', 'cos = 鄰 ÷ 斜', 'tan = 對 ÷ 鄰', 'sin 30° = 0.5', 'tan 45° = 1'],
  ['議論文寫作框架', '一、立場', '二、論據與駁論', '三、總結'],
  ['中史朝代時間線', '夏、商、周', '秦、漢', '隋、唐', '宋、元、明、清'],
  ['會計分錄練習', '賒購貨品 $500', '借：購貨', '貸：應付貨款', '借貸必相等', '再過入分類帳'],
  ['板塊運動圖解', '張裂：洋脊', '聚合：海溝', '錯動：斷層'],
];

export const noteRatio = (place: number): number => [1, 0.85, 1.3][place % 3] ?? 1;

const SIX_HOURS = 6 * HOUR;

/** The seeded posts. Every fourth one is by the student 1001. */
export const seedPosts = (): Post[] =>
  NOTES.map(([Content], place) => ({
    PID: 9001 + place,
    UID: place % 4 === 1 ? 1001 : 1101 + (place % 10),
    Content,
    LastUpdate: Date.now() - (place + 1) * SIX_HOURS,
    ImageList: [{ URL: `/app/img/posts/${place}.svg`, aspectRatio: noteRatio(place), isCover: true }],
    likedBy: [1101, 1102, 1103].slice(0, place % 4),
    comments: [{ UID: 1102, Content: '好清晰，多謝分享！', CreateTime: Date.now() - SIX_HOURS / 2 }].slice(
      place % 2,
    ),
  }));
