/*
 * Lets a tutor view and edit three bank account fields, with no save button of its own. Typed
 * edits are laid over the loaded account, and that merged account is what the rows show, what
 * leavingStep judges and what gets sent. Going back runs the whole decision: stay, save first, or
 * just leave. A failed save keeps the page open and reveals a footer button that leaves without
 * saving.
 */
import { useState } from 'react';
import { PillButton } from '@/components/buttons/PillButton';
import { showToast } from '@/components/dialogs/showToast';
import { TypedRow } from '@/components/fields/TypedRow';
import { FailedStrip, LoadingView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { ask } from '@/net/ask';
import { askRepeatable } from '@/net/askRepeatable';
import { type Failure, failureText } from '@/net/failureText';
import type { BankAccount } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { leavingStep, NO_ACCOUNT } from './leavingStep';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');

/**
 * The literal types from "as const" let account[field] and the edits be typed by field name.
 * Labels and placeholders are text keys, which differ from the field names.
 */
const ROWS = [
  { field: 'bankName', label: 'bankName', placeholder: 'pleaseInputBankName' },
  { field: 'accountNo', label: 'banknum', placeholder: 'pleaseInputAccnum' },
  { field: 'fullName', label: 'engname', placeholder: 'pleaseInputEngname' },
] as const;

/**
 * Only the first row counts. An empty answer gives blank fields instead of undefined, so
 * leavingStep can tell "loaded, but no account" from "not loaded".
 */
const loadAccount = async () =>
  mapResult(await ask(requests.getBankAccountStatus()), ([row]) => ({ ...NO_ACCOUNT, ...row?.BankAccount }));

/** The bank account for the tutor's salary. Leaving the page saves it. */
export const TutorBankAccountStatusPage = () => {
  const page = usePage('S_Tutor_Update_BankAccount');
  const { setStatus } = useParams<'TutorBankAccountStatus'>();
  const saved = useLoad(loadAccount);
  // Holds only the fields typed in, so a load that ends later fills the others without overwriting
  // the typing.
  const [edits, setEdits] = useState<Partial<BankAccount>>({});
  const [hasFailed, setHasFailed] = useState(false);
  const account = { ...NO_ACCOUNT, ...saved.value, ...edits };
  // Stays true when a field is typed back to its saved value, since its key remains. leavingStep
  // compares the values themselves.
  const isEdited = Object.keys(edits).length > 0;

  const save = () => askRepeatable(requests.updateBankAccountStatus(account));
  // Since back stops after a failed save, the footer button is the way out when saving keeps
  // failing. It stays once shown, as nothing resets hasFailed.
  const onFailure = (failure: Failure): true => {
    showToast(failure.kind === 'refused' ? String(failure.code) : failureText(failure));
    setHasFailed(true);
    return true;
  };
  const back = async () => {
    AnalyticsManager.logEvent('C_Tutor_Bind_CreditCard_Back');
    const step = leavingStep(account, saved.value);
    if (step === 'badNumber') return showToast(text('mustbenuma'));
    if (step === 'save' && !(await page.submit(save, { onFailure }))) return;
    // The previous page gets the account only if it was saved or had loaded. Otherwise the typed
    // part is lost: with just a bank name typed and nothing loaded, the step is 'leave' and the
    // toast says so.
    if (step === 'save' || saved.value) setStatus?.(account);
    else if (isEdited) showToast(text('partNotSaved'));
    // The page may have been left while the save was awaited, and a second goBack would then close
    // a different page.
    if (page.isInFront()) goBack();
  };

  // The rows also appear after a failed load, so an account can still be typed in. Checking
  // isEdited keeps them on screen during a retry.
  return (
    <Page
      isForm={isEdited}
      page={page}
      title={text('salaryinfo')}
      onBack={back}
      footer={hasFailed && <PillButton isOutlined text={text('leaveUnsaved')} onPress={goBack} />}
    >
      {saved.failed && <FailedStrip text={t('Kit.loadFailed')} onRetry={saved.reload} />}
      <PageScroll>
        {saved.value || saved.failed || isEdited ? (
          ROWS.map(({ field, label, placeholder }) => (
            <TypedRow
              key={field}
              label={text(label)}
              placeholder={text(placeholder)}
              keyboardType={field === 'accountNo' ? 'number-pad' : 'default'}
              isRequired
              text={account[field]}
              setText={(typed) => setEdits({ ...edits, [field]: typed })}
            />
          ))
        ) : (
          <LoadingView />
        )}
      </PageScroll>
    </Page>
  );
};
