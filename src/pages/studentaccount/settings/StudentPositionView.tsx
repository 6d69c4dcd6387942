/*
 * Lets a student edit three lists and saves them together. The loaded record itself serves as the
 * draft: each selector writes its new list into it through change, and the footer button hands the
 * current value to save. The button is drawn only when there is a record, so save has one to work
 * with. A successful save ends with a toast and the way back.
 */
import { ButtonText } from '@/components/buttons/ButtonText';
import { showToast } from '@/components/dialogs/showToast';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { SelectorDefault } from '@/components/pickers/SelectorDefault';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { loggedBack } from '@/managers/loggedBack';
import { goBack } from '@/managers/navigation';
import { saveInTurn } from '@/marketplace/account/ownSaves';
import { loadOwnRecord, type StudentInfoRecord, saveOwnRecord } from '../ownRecord';

const back = loggedBack('C_Student_Position_File_Back');

/** The subjects, areas and grades for which a student wants tuition. */
export const StudentPositionView = () => {
  const page = usePage();
  const record = useLoad(loadOwnRecord);
  // Merges into the record held at that moment, not the one from the last render, so two quick
  // edits both survive. A new Year followed by a new Location leaves both in the draft.
  const change = (lists: Partial<StudentInfoRecord>) => record.update((held) => ({ ...held, ...lists }));

  // Only these three fields are sent. The rest of the loaded record stays out of the request, so
  // values that may have grown old here don't overwrite newer ones.
  const save = async ({ Year, Location, Subjects }: StudentInfoRecord) => {
    const saved = await page.submit(() => saveInTurn(() => saveOwnRecord({ Year, Location, Subjects })), {
      onFailure: () => {
        showToast(t('General.updateFail'));
        return true;
      },
    });
    // Without a successful save the page stays open with the draft as it was, so the student can
    // press the button again.
    if (!saved) return;
    showToast(t('General.updateSucc'));
    // The student may have left while the save was running. Going back then would close whichever
    // page is in front instead of this one.
    if (page.isInFront()) goBack();
  };

  // Read here because the footer lies outside Loaded and needs the same record.
  const { value } = record;
  return (
    <Page
      isForm
      page={page}
      title={t('Tab4_Student.StudentSettingDetailPage.tuitionPos')}
      onBack={back}
      footer={value && <ButtonText text={t('StudentPositionView.save')} onPress={() => save(value)} />}
    >
      <PageScroll>
        <Loaded load={record}>
          {({ Subjects, Location, Year }) => (
            <>
              <SelectorDefault
                multSelect
                title={t('StudentPositionView.subject')}
                placeholder={t('StudentPositionView.select')}
                data={PreLoadDataManager.getLessonSubjectsArray()}
                selectedItem={Subjects}
                onPress={(chosen) => change({ Subjects: chosen })}
              />
              <SelectorDefault
                multSelect
                title={t('StudentPositionView.area')}
                placeholder={t('StudentPositionView.selectarea')}
                data={PreLoadDataManager.getAddressDataArray(true)}
                selectedItem={Location}
                onPress={(chosen) => change({ Location: chosen })}
              />
              <SelectorDefault
                multSelect
                title={t('StudentPositionView.studentGrade')}
                placeholder={t('StudentPositionView.selectGrade')}
                data={PreLoadDataManager.getStudentLevelArray()}
                selectedItem={Year}
                onPress={(chosen) => change({ Year: chosen })}
              />
            </>
          )}
        </Loaded>
      </PageScroll>
    </Page>
  );
};
