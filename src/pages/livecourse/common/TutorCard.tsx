/*
 * Introduces a tutor with a picture and, when the profile yields one, a video. The picture leads
 * to the tutor's page if an id is given and is otherwise plain. The video's page is built as HTML
 * from the profile and shown in an embedded web page.
 */
import { View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { navigate } from '@/managers/navigation';
import type { CourseTutorProfile } from '@/net/records';
import { ScriptedPage } from '@/platform/ScriptedPage';
import { getRelativelyWidth } from '@/tools/layout';
import { Line } from './Line';
import { layout } from './layout';
import { Picture } from './Pictures';
import { tutorVideoPage } from './tutorVideoPage';
import { words } from './words';

export const TutorVideo = ({ tutor }: { tutor: CourseTutorProfile }) => {
  // An empty result means that there is no video to show, and then no space is reserved for it.
  const html = tutorVideoPage(tutor);
  return html ? (
    <View style={{ height: getRelativelyWidth(200) }}>
      <ScriptedPage source={{ html }} scalesPageToFit={false} />
    </View>
  ) : null;
};

interface TutorCardProps {
  tutor: CourseTutorProfile;
  /** With an id, the picture is a button that opens the tutor's page. */
  TID?: number;
}

/** The picture and the video that introduce a tutor. */
export const TutorCard = ({ tutor, TID }: TutorCardProps) => {
  // A profile that hasn't loaded has no IntroImage, so all parts fall back without an error.
  // url_arrow is used only for the button and gives way to `url` when empty. If `url` itself is
  // missing, the button shows a text instead, so the tutor's page can still be reached.
  const { url, url_arrow, aspectRatio = 1 } = tutor.IntroImage ?? {};
  return (
    <View style={layout.frame}>
      {TID ? (
        <Buttons
          aria-label={words('aboutTutor')}
          onPress={() => navigate('StudentLiveTutorDetailPage', { TID })}
        >
          {url ? (
            <Picture url={url_arrow || url} aspectRatio={aspectRatio} />
          ) : (
            <Line style={layout.card}>{words('aboutTutor')}</Line>
          )}
        </Buttons>
      ) : (
        url && <Picture url={url} aspectRatio={aspectRatio} alt={words('aboutTutor')} />
      )}
      <TutorVideo tutor={tutor} />
    </View>
  );
};
