/*
 * Leads a new student through a short picture tour and remembers on the phone that it is over. The
 * hook reads a stored flag at mount and tells whether the tour is due. The component keeps the
 * current page itself and reports the last tap through onEnd. The two are joined only by their
 * caller, which can pass isDue as needShow and end as onEnd.
 */
import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Modals } from '@/components/layers/Modals';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { tutorialPicture } from '@/net/hostedPicture';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';

const FIRST_USE = 'STUDENT_FIRST_USE_APP';
const LAST_PICTURE = 3;

/** Whether this phone still has to show the tour; undefined until that is known. */
export const useTour = () => {
  const [isDue, setIsDue] = useState<boolean>();
  useEffect(() => {
    // Only a stored false means the tour is over, so a phone with nothing stored gets it.
    AsyncStorageManager.get(FIRST_USE).then((isFirstUse) => setIsDue(isFirstUse !== false));
  }, []);
  // The tour goes away at once, without waiting for the save. The stored false then keeps it from
  // being due at the next mount.
  const end = () => {
    AsyncStorageManager.save(FIRST_USE, false);
    setIsDue(false);
  };
  return { isDue, end };
};

/** Three pictures for a new student, each closed by a tap. They are hidden while another page is in front. */
export const ModalNewStudentInstruction = ({ needShow, onEnd }: { needShow: boolean; onEnd: () => void }) => {
  const [page, setPage] = useState(1);
  // Pages count from 1. Taps on 1 and 2 go to the next picture, and the tap on 3 calls onEnd and
  // leaves the page at 3.
  const isLast = page === LAST_PICTURE;
  return (
    <Modals
      isVisible={useIsFocused() && needShow}
      label={t('Tab1_Student.StudentSubjectHomePage.tour')}
      disableBack
      backgroundColor={Colors.Background1}
      backgroundColorEdge={Colors.Background1}
      rise={0}
    >
      <Buttons
        class="TouchableWithoutFeedback"
        aria-label={t('Tab1_Student.StudentSubjectHomePage.tourPage', { page })}
        viewStyles={StyleSheet.absoluteFill}
        style={styles.surface}
        onPress={isLast ? onEnd : () => setPage(page + 1)}
      >
        <Image
          alt=""
          source={tutorialPicture(`instruction_${page}`)}
          transition={200}
          style={StyleSheet.absoluteFill}
        />
        <ButtonsRow
          bold
          color={Colors.Trousers}
          tx={`Tab1_Student.StudentSubjectHomePage.${isLast ? 'tourEnd' : 'tourNext'}`}
        />
      </Buttons>
    </Modals>
  );
};

const styles = StyleSheet.create({
  surface: { flex: 1, paddingBottom: 48, alignItems: 'center', justifyContent: 'flex-end', outlineWidth: 0 },
});
