/** A photo of a new shared post, announced before its upload. */
export interface NewPostPhoto {
  fileName: string;
  /** Width divided by height. */
  aspectRatio: number;
  isCover: boolean;
}

export interface PostPicture {
  URL: string;
  /** Width divided by height. */
  aspectRatio?: number;
  isCover: boolean;
}

/** Notes that a student has shared. */
export interface SharePost {
  PID: number;
  UID: number;
  LastUpdate?: number;
  Content?: string;
  ImageList?: PostPicture[];
  /** Above 0 when the user likes it. */
  isLiked?: number;
  numOfLikes?: number;
}
