import { CaptionedPictures } from '@/components/text/CaptionedPictures';

export const ADVANTAGES = [
  { icon: 'icon_running_gray', caption: 'Modal.bindCardP1' },
  { icon: 'certificate', caption: 'Modal.bindCardP2' },
  { icon: 'icon_chat', caption: 'Modal.bindCardP3' },
] as const;

/** The advantages of adding a card, for tutors, in three pictures. */
export const BindCardAdvantages = () => <CaptionedPictures pictures={ADVANTAGES} />;
