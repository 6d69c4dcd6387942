const loadTrial = async (Code?: string): Promise<Result<CourseRecord | null>> =>
  Code ? firstOf(await ask(requests.getCourseTrialDetail({ Code: [Code], dataField: FIELDS.trial() }))) : done(null);

/** A free trial lesson to watch or to hear, and its tutor's other courses. */
export const StudentLiveTrialDetailPage = () => {
  const page = usePage('S_Student_TrialCourseDetail');
  const { CourseCode, from } = useParams<'StudentLiveTrialDetailPage'>();
  const load = useLoad(() => loadTrial(CourseCode), { key: CourseCode });
  const { IntroImage } = useCourseTutor(load.value?.TID);
  const others = useOpenCourses(load.value?.TID, FIELDS.related());
  useDeadEnd(page, load.value === null && words('noSuchCourse'), from ? showCourseTab : goBack);
  useEffect(() => {
    if (CourseCode) WebSocketManager.addCourseViewCourse({ Code: CourseCode, UniqueID: `TrialCourse${now()}` });
  }, [CourseCode]);
  const hasVideo = load.value?.VideoType === 'VIMEO';

  return (
    <Page page={page} header={hasVideo ? false : undefined}>
      <Loaded load={load}>
        {(course) =>
          course && (
            <>
              {hasVideo && <WrapperForVideoPlayer videoId={course.VideoID} hash={course.VideoHash} />}
              <PageScroll hasMargins={false} bounces={false} contentContainerStyle={layout.page}>
                {course.AudioURL ? (
                  <CustomAudioPlayer url={course.AudioURL} onPlay={() => AnalyticsManager.logEvent('C_StudentTrialCourse_AudioPlay', { Code: course.Code })} />
                ) : null}
                <TitleBlock course={course} />
                <TutorCard tutor={{ IntroImage }} TID={course.TID} />
                <PictureGroup pictures={course.CourseDetail?.SOneImage} />
                <PictureGroup pictures={course.CourseDetail?.STwoImage} />
                <RelatedCourses
                  courses={others.filter(({ Code }) => Code !== CourseCode)}
                  buttonText={t('Course.button.register')}
                  onOpen={({ Code }) => AnalyticsManager.logEvent('C_StudentTrialCourse_RelatedCourse', { Code })}
                />
              </PageScroll>
            </>
          )
        }
      </Loaded>
    </Page>
  );
};

const TitleBlock = ({ course }: { course: CourseRecord }) => {
  const { Code, CourseDetail, Material = [] } = course;
  const openNotes = () => {
    AnalyticsManager.logEvent('CSA_TrialCourseDetail_EnterNotes', { Code });
    navigate('StudentLiveMaterialPage', { CourseCode: Code, Material });
  };
  if (!CourseDetail) return null;
  return (
    <View style={layout.stack}>
      <Line look="title">{CourseDetail.Title}</Line>
      <View style={layout.row}>
        <ViewCount course={course} />
        {CourseDetail.ClassBooklet ? <BookletButton isOutlined address={CourseDetail.ClassBooklet} /> : null}
        {Material.length > 0 && <Pill text={words('notes')} onPress={openNotes} />}
      </View>
    </View>
  );
};
