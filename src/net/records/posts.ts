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

export interface SharePostComment {
  UID: number;
  Content: string;
  CreateTime: number;
}

/** A post that waits for its photos, with the address to which each is to be put. */
export interface NewPostAnswer {
  PID: number;
  uploadLinks: { fileName: string; presignedUrl: string }[];
}

/** A free note or video of the data server. */
export interface StudyItem {
  id: string;
  image?: string;
  author?: string;
  /** The level of a note, or the name of a video. */
  title: string;
  view_count: number;
  url: string;
}

/** `subject_list` is the order of the subjects. Each subject's items are under its id. */
export interface StudyItemsBySubject {
  subject_list?: string[];
  [subject: string]: StudyItem[] | string[] | undefined;
}
