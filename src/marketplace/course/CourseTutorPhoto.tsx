/*
 * Draws the avatar of a course's tutor; any `Sex` but 'F', or a tutor that is missing, falls back
 * to 'M'.
 */
import { Avatar, type AvatarProps } from '@/marketplace/account/Avatar';
import type { CourseTutorProfile } from '@/net/records';

interface CourseTutorPhotoProps extends Pick<AvatarProps, 'size' | 'frameStyle'> {
  tutor?: CourseTutorProfile;
}

export const CourseTutorPhoto = ({ tutor, ...frame }: CourseTutorPhotoProps) => (
  <Avatar {...frame} uri={tutor?.Icon} sex={tutor?.Sex === 'F' ? 'F' : 'M'} />
);
