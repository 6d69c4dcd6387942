/*
 * Loads a course with its optional printed notes, collects the student's order and hands both to
 * useOrder for placing. The order lives in the page component because the fields edit it while the
 * footer button submits it. Once isPlaced turns true, the page stops acting as a form: the
 * button's text changes and the header's back action leaves without asking.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Loaded } from '@/components/loading/Loaded';
import { FailedStrip } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { advertisedSeats, advertisedViewers } from '@/marketplace/course/advertisedFigures';
import { courseSpan } from '@/marketplace/course/courseTimes';
import { type CourseAddOn, type CourseRecord, CourseType } from '@/net/records';
import { done, type Result } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { earlyBirdDiscount, getRealCoursePreviousPrice, getRealCoursePrice } from '../common/coursePrice';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadAddOns, loadCourse } from '../common/loading';
import { words } from '../common/words';
import { OrderFields } from './OrderFields';
import { COURIER_NOTES, type Order } from './orderRules';
import { useOrder } from './useOrder';

interface OrderableCourse {
  course: CourseRecord;
  courierNotes?: CourseAddOn;
  /** True when the course offers printed notes, but their price could not be loaded. */
  areNotesMissing?: boolean;
}

/**
 * Yields null when no course is found or given, and a failure only when the course itself can't be
 * loaded. Trouble with the add-ons still gives a usable result.
 */
const loadOrderable = async (
  Code?: string,
  given?: CourseRecord,
): Promise<Result<OrderableCourse | null>> => {
  // With a code the record is always fetched anew, and the given one serves only when there is no
  // code.
  const loaded = Code ? await loadCourse(Code, FIELDS.order()) : done(given ?? null);
  if (loaded.kind !== 'done') return loaded;
  const course = loaded.value;
  // Add-ons are looked up only for a course loaded by its code that lists some. A null course
  // passes through unchanged and becomes the page's dead end.
  if (!Code || !course?.AdditionItem?.length) return done(course && { course });
  const addOns = await loadAddOns(course.AdditionItem);
  // The order can go ahead without the notes, so this failure only raises a flag. The flag is set
  // only if the course lists the notes, so a course with other add-ons shows no warning.
  if (addOns.kind !== 'done')
    return done({ course, areNotesMissing: course.AdditionItem.includes(COURIER_NOTES) });
  // If the answer lacks the notes, courierNotes is undefined and the form leaves out their tick
  // box.
  return done({ course, courierNotes: addOns.value.find((addOn) => addOn.Code === COURIER_NOTES) });
};

/** The order form of a course. It loads the course's own record first, as the price comes from that. */
export const StudentTutorialRegisterPage = () => {
  const page = usePage();
  const { CourseCode, courseInfo } = useParams<'StudentTutorialRegisterPage'>();
  const load = useLoad(() => loadOrderable(CourseCode, courseInfo), { key: CourseCode });
  // An order starts without notes or an address, and orderProblem reports what a given course
  // still needs.
  const [order, setOrder] = useState<Order>({ requiredField: '', notesLang: '' });
  const { isPlaced, place } = useOrder(page);
  // The comparison is with null on purpose: undefined means that no value has arrived yet, while
  // null means that loading ended without a course.
  useDeadEnd(page, load.value === null && words('systemError'), goBack);
  const course = load.value?.course;

  // The left button abandons the order, while the right one has no action of its own and so leaves
  // the form as it is.
  const onBackPress = () =>
    page.openDialog({
      title: t('General.reminder'),
      content: words('order.leave'),
      leftWord: words('order.giveUp'),
      leftOnPress: goBack,
      rightWord: words('order.stay'),
    });

  // There is no footer until the course is known, so place gets a real record. The button calls
  // place before and after the order is placed, and only its text differs.
  const footer = course && (
    <View style={layout.stack}>
      <Line look="note" style={layout.centred}>
        {words('order.terms')}
      </Line>
      <PillButton
        text={words(isPlaced ? 'order.status' : 'order.submit')}
        onPress={() => place(course, order)}
      />
    </View>
  );
  // Edits arrive as partial orders and are spread over the current one. A field set to undefined,
  // such as an unticked addOn, thereby overrides its old value. The retry under the notes' warning
  // reloads the course along with its add-ons.
  return (
    <Page
      isForm={!isPlaced}
      page={page}
      onBack={isPlaced ? goBack : onBackPress}
      onBackKey={goBack}
      footer={footer}
    >
      <Loaded load={load}>
        {(orderable) =>
          orderable && (
            <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
              <Places course={orderable.course} />
              <OrderSummary course={orderable.course} />
              {orderable.areNotesMissing && (
                <FailedStrip text={words('order.notesFailed')} onRetry={load.reload} />
              )}
              <OrderFields
                course={orderable.course}
                courierNotes={orderable.courierNotes}
                order={order}
                onChange={(part) => setOrder({ ...order, ...part })}
              />
            </PageScroll>
          )
        }
      </Loaded>
    </Page>
  );
};

/**
 * The seat count is worked out per course, whereas the viewer count takes no course at all.
 */
const Places = ({ course }: { course: CourseRecord }) => (
  <View style={[layout.row, styles.places]}>
    <Icon name="btn_tab_lesson_selected" size={32} color={Colors.SecondaryOrange} />
    <View>
      <Line look="strong">{words('order.seats', { count: advertisedSeats(course) })}</Line>
      <Line look="note">{words('order.viewers', { count: advertisedViewers() })}</Line>
    </View>
  </View>
);

const OrderSummary = ({ course }: { course: CourseRecord }) => {
  // Holds the location only for in-person courses that have one. Otherwise it is falsy, and the
  // lines for the place and the seat fee stay without text.
  const place = course.Type === CourseType.inPerson && course.CourseDetail?.ClassLocation;
  // The discount is worked out for the server's time, not the device's clock.
  const earlyBird = earlyBirdDiscount(course, serverTime());
  return (
    <View style={layout.card}>
      <Line look="heading" style={layout.ruled}>
        {words('order.heading')}
      </Line>
      <Line look="strong">{course.CourseDetail?.Title}</Line>
      <Line>{words('order.tutor', { name: course.TutorDetail?.Nickname ?? '' })}</Line>
      <Line>{words('order.time', { time: courseSpan(course) })}</Line>
      <Line>{place && words('order.place', { place })}</Line>
      <Line look="note">{place && words('order.seatFee')}</Line>
      <Line>
        {words('order.price')}
        <Line look="price">{getRealCoursePrice(course)}</Line>{' '}
        <Line color={Colors.SecondaryOrange}>
          {earlyBird && words('order.earlyBird', { discount: `$${earlyBird}` })}
        </Line>{' '}
        <Line look="struck">{getRealCoursePreviousPrice(course)}</Line>
      </Line>
    </View>
  );
};

const styles = StyleSheet.create({
  places: { padding: 12, gap: 12, borderRadius: 12, backgroundColor: Colors.OrangeExtraLight },
});
