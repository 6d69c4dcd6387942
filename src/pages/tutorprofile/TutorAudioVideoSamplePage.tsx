/*
 * Plays a sample recording and a sample video, with advice under each. Both players report to
 * logStart, which remembers the media already started on this visit and so logs two kinds of
 * event: one for each report and one for the first report of a medium. SampleVideo draws a poster
 * first and swaps it for the player on a tap.
 */
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Play } from '@/components/media/Play';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { sampleMedia } from '@/marketplace/tutor/sampleMedia';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { Form } from './editor/Form';

const text = textsOf('Tab4_Tutor.TutorAudioVideoSamplePage');
/**
 * The constant types keep keys such as recommend_audio_1 exact, so the compiler can check them
 * against the known texts. Another line of advice needs both a text and a new number here.
 */
const AUDIO_ADVICE = ([1, 2, 3, 4, 5, 6, 7] as const).map((number) => `recommend_audio_${number}` as const);
const VIDEO_ADVICE = ([1, 2, 3, 4, 5, 6] as const).map((number) => `recommend_video_${number}` as const);

/** A sample recording and a sample video for tutors, each with advice. */
export const TutorAudioVideoSamplePage = () => {
  const page = usePage();
  // A ref, as the set must outlive redraws but needs none when it changes. A new mount starts with
  // an empty set.
  const started = useRef(new Set<string>());
  const logStart = (medium: 'Audio' | 'Video') => {
    AnalyticsManager.logEvent(`C_Tutor_Sample_${medium}_Play`);
    // Checked before the add below, or the first start would already be found. Two reports for
    // Audio and one for Video give three Play events and two PerPage events.
    if (!started.current.has(medium)) AnalyticsManager.logEvent(`C_Tutor_Sample_${medium}_Play_PerPage`);
    started.current.add(medium);
  };
  return (
    <Page page={page} title={text('title')}>
      <Form>
        <Heading title={text('title_audio')} />
        <Play url={sampleMedia.audio} canPlay={() => true} setNowSound={() => logStart('Audio')} />
        <Advice lines={AUDIO_ADVICE} />
        <Heading title={text('title_video')} />
        <SampleVideo onPlay={() => logStart('Video')} />
        <Advice lines={VIDEO_ADVICE} />
      </Form>
    </Page>
  );
};

const Heading = ({ title }: { title: string }) => (
  <ButtonsRow role="heading" bold color={Colors.DarkGray} textAlign="center">
    {title}
  </ButtonsRow>
);

/**
 * Joins the introduction and the lines with line breaks into a single paragraph.
 */
const Advice = ({ lines }: { lines: Parameters<typeof text>[0][] }) => (
  <Paragraph>{[text('recommend'), ...lines.map((key) => text(key))].join('\n')}</Paragraph>
);

/** Loads only the poster until the tutor starts the video. */
const SampleVideo = ({ onPlay }: { onPlay: () => void }) => {
  // Isn't set back to false, so the player stays once it has replaced the poster. With autoPlay,
  // the tap on the poster is also the request to play.
  const [isAsked, setIsAsked] = useState(false);
  if (isAsked) return <VideoPlayer uri={sampleMedia.video} autoPlay style={styles.video} onPlay={onPlay} />;
  return (
    <Buttons aria-label={text('play')} style={styles.video} onPress={() => setIsAsked(true)}>
      <Image source={sampleMedia.poster} alt="" style={StyleSheet.absoluteFill} />
      <View style={styles.play}>
        <Icon name="icon_play" size={28} />
      </View>
    </Buttons>
  );
};

/**
 * Poster and player share the video style with its fixed height, so the swap doesn't move the
 * advice below.
 */
const styles = StyleSheet.create({
  video: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.Background1,
  },
  play: { padding: 14, borderRadius: 28, backgroundColor: Colors.White },
});
