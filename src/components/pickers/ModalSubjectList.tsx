import { Fragment, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { t } from '@/i18n/Translations';
import { SheetWord } from '../sheets/Sheet';
import { PickerPage } from './PickerPage';
import {
  type SetExamSubjects,
  SubjectViewMultiSelect,
  type SubjectViewMultiSelectProps,
} from './SubjectViewMultiSelect';
import { type SetSubjects, SubjectViewV2, type SubjectViewV2Props } from './SubjectViewV2';
import { type Callbacks, useOpenings } from './useOpenings';

interface Opening<SetValue> extends Callbacks<SetValue> {
  title?: string;
}

export interface SubjectListOptions
  extends Opening<SetSubjects>,
    Pick<SubjectViewV2Props, 'value' | 'otherValue' | 'examType' | 'selectedTag'> {}

export interface ExamSubjectListOptions
  extends Opening<SetExamSubjects>,
    Pick<SubjectViewMultiSelectProps, 'value' | 'examType' | 'selectedTag'> {}

export interface ModalSubjectListHandle<Options = SubjectListOptions> {
  openModal(options: Options): void;
  /** Hides the picker. The changes that `setValue` has reported stay. */
  closeModal(): void;
  confirmed(): void;
}

interface SharedProps {
  showTabBar?: boolean;
  showIELTS?: boolean;
  showPrimary?: boolean;
  /** How many subjects can be chosen. */
  maximumValue?: number;
  /** Replaces the exam system passed to `openModal`. */
  prevExamType?: string;
  isHideCancel?: boolean;
  isHideConfirm?: boolean;
}

interface OneKindProps extends SharedProps, Callbacks<SetSubjects> {
  isMultiSelect?: false;
  showINTLExamType?: boolean;
  /** Lets the user type a subject. */
  isOther?: boolean;
  ref?: Ref<ModalSubjectListHandle>;
}

interface SeveralExamsProps extends SharedProps, Callbacks<SetExamSubjects> {
  isMultiSelect: true;
  speedDating?: boolean;
  ref?: Ref<ModalSubjectListHandle<ExamSubjectListOptions>>;
}

export type ModalSubjectListProps = OneKindProps | SeveralExamsProps;

interface SubjectPageProps<SetValue, Options> extends SharedProps, Callbacks<SetValue> {
  ref?: Ref<ModalSubjectListHandle<Options>>;
  /** Draws the content each time the page is opened. */
  children: (chooser: Omit<Options, 'confirm' | 'title'> & { maxValueLength?: number }) => ReactNode;
}

const SubjectPage = <SetValue, Options extends Opening<SetValue> & { examType?: string | null }>({
  ref,
  children,
  ...props
}: SubjectPageProps<SetValue, Options>) => {
  const { isOpen, count, options, setValue, confirm, open, close } = useOpenings<SetValue, Options>(props);
  const confirmed = () => {
    confirm?.();
    close();
  };
  useImperativeHandle(ref, () => ({ openModal: open, closeModal: close, confirmed }));
  return (
    <PickerPage
      isVisible={isOpen}
      cancel={close}
      title={options?.title}
      left={!props.isHideCancel && <SheetWord text={t('General.cancel')} onPress={close} />}
      right={!props.isHideConfirm && <SheetWord text={t('General.done')} onPress={confirmed} />}
    >
      {options && (
        <Fragment key={count}>
          {children({
            ...options,
            setValue,
            examType: props.prevExamType || options.examType,
            maxValueLength: props.maximumValue,
          })}
        </Fragment>
      )}
    </PickerPage>
  );
};

/** A page for choosing subjects: of one kind, or with `isMultiSelect` of several exam systems. */
export const ModalSubjectList = (props: ModalSubjectListProps) => {
  const { showTabBar, showPrimary, showIELTS } = props;
  const offered = { showTabBar, showPrimary, showIELTS };
  return props.isMultiSelect ? (
    <SubjectPage {...props}>
      {(chooser) => <SubjectViewMultiSelect {...chooser} {...offered} speedDating={props.speedDating} />}
    </SubjectPage>
  ) : (
    <SubjectPage {...props}>
      {(chooser) => (
        <SubjectViewV2
          {...chooser}
          {...offered}
          showINTLExamType={props.showINTLExamType}
          isManualInput={props.isOther}
        />
      )}
    </SubjectPage>
  );
};
