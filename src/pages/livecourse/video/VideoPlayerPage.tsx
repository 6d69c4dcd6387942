/** Plays one video on the whole screen. The plain player's own button turns the screen. */
export const VideoPlayerPage = () => {
  const { type, url, vid, hash } = useParams<'VideoPlayerPage'>();
  const [isHorizontalMode, setIsHorizontalMode] = useState(false);
  useEffect(() => {
    AnalyticsManager.setCurrentScreen('S_VideoPlayer');
    return lockPortrait;
  }, []);
  return (
    <SafeScreen backgroundColor={Colors.black}>
      <StatusBar style="light" hidden={isHorizontalMode} />
      <View style={layout.fill}>
        {type === 'vimeo' ? (
          <VimeoPlayer videoId={vid} hash={hash} />
        ) : (
          <VideoPlayer autoPlay uri={url ?? ''} style={layout.fill} onFullScreen={setIsHorizontalMode} />
        )}
        <CornerButton side="left" icon="btn_cross_white" label={t('General.close')} onPress={goBack} />
      </View>
    </SafeScreen>
  );
};
