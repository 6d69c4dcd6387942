import type { PostPicture, SharePostComment } from '@/net/records';
import { HOUR } from '@/tools/durations';

export interface Post {
  PID: number;
  UID: number;
  Content: string;
  LastUpdate: number;
  /** A path stands for a picture of this server. */
  ImageList: PostPicture[];
  likedBy: number[];
  comments: SharePostComment[];
  /** Nobody sees a post until its author has said that its photos are there. */
  awaitsPhotos?: boolean;
}

export const NOTE_TITLES = [
  '二次方程溫習重點',
  '英文時態一覽表',
  '十二篇範文筆記',
  '化學鍵結構圖',
  '細胞分裂比較',
  '供求曲線例題',
  '力學公式整理',
  '三角函數口訣',
  '議論文寫作框架',
  '中史朝代時間線',
  '會計分錄練習',
  '板塊運動圖解',
];

export const noteRatio = (place: number): number => [1, 0.85, 1.3][place % 3] ?? 1;

const SIX_HOURS = 6 * HOUR;

/** Every fourth is student 1001's. */
export const seedPosts = (): Post[] =>
  NOTE_TITLES.map((Content, place) => ({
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
