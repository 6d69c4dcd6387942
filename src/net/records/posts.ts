/** A photo of a new shared post, announced before its upload. */
export interface NewPostPhoto {
  fileName: string;
  /** Width divided by height. */
  aspectRatio: number;
  isCover: boolean;
}
