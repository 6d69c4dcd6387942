/*
 * Loads the account and the tutor record together and edits both in one form. Fields of the tutor
 * record go through `useEditorTab`, while e-mail, nickname and WhatsApp number live in a state of
 * their own and are saved by `saveAccount`. Both are compared with what was loaded, so only
 * changes are sent. Whether the address is verified is kept apart, as it can change outside the
 * app and is asked for again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { BoxField } from '@/components/fields/BoxField';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { loadAccountFields, loadTutorFields, updateAccountInfo } from '@/marketplace/tutor/ownRecord';
import type { AccountRecord } from '@/net/records';
import { allDone } from '@/net/results';
import { onForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { changedFields } from '../changedFields';
import { Form, Line, Share } from '../editor/Form';
import { labelsWhere } from '../editor/missing';
import { type EditorFormProps, type EditorTabProps, useEditorTab } from '../editor/useEditorTab';
import { useSaving } from '../editor/useSaving';
import {
  AreaField,
  CareerField,
  EmailField,
  EnglishNameField,
  NicknameField,
  OwnPicture,
  SexField,
} from './PersonalFields';
import {
  type AccountTexts,
  getChangedAccountInfo,
  isBrokenEmail,
  missingPersonal,
  PERSONAL_FIELDS,
} from './personalRules';
import { ReadingDuties, useReadingDuties } from './ReadingDuties';

/** Loads fields of the account, and tells the session whether the e-mail address is verified. */
const loadAccount: typeof loadAccountFields = async (fields) => {
  // `fields` has to include `flag`: without it, a successful load would tell the session that the
  // address is unverified. After a failed load the session keeps what it knew.
  const account = await loadAccountFields(fields);
  if (account.kind === 'done')
    AppStatusManager.setEmailVerified(Boolean(account.value.flag?.isEmailActivate));
  return account;
};

/** The tutor's personal details, and the two texts that every tutor must read. */
export const ViewTutorEditProfilePersonal = (props: EditorTabProps) => {
  const load = useLoad(() =>
    allDone(
      loadAccount(['Email', 'Phone', 'flag', 'WhatsappPhoneno']),
      loadTutorFields([...PERSONAL_FIELDS, 'CertDetail']),
    ),
  );
  return (
    <Loaded load={load}>
      {([account, loaded]) => <PersonalForm {...props} loaded={loaded} loadedAccount={account} />}
    </Loaded>
  );
};

const PersonalForm = ({ loadedAccount, ...props }: EditorFormProps & { loadedAccount: AccountRecord }) => {
  // The starting point for comparisons, fixed when the form mounts. The nickname comes from the
  // session, since the load above doesn't ask for it.
  const [stored] = useState<AccountRecord>({
    ...loadedAccount,
    Nickname: AppStatusManager.getNickName() ?? '',
  });
  const [account, setAccount] = useState<AccountTexts>(stored);
  // Separate from `stored`, so a refresh changes the badge without touching typed texts or the
  // starting point.
  const [flag, setFlag] = useState(stored.flag);
  const duties = useReadingDuties(props.isForceRead);
  const editAccount = (change: AccountTexts) => setAccount((last) => ({ ...last, ...change }));

  /** Nothing waits for this: the form doesn't depend on whether the address is verified. */
  const refreshFlag = async () => {
    const fresh = await loadAccount(['flag']);
    // A failed refresh keeps the last known state.
    if (fresh.kind === 'done') setFlag(fresh.value.flag);
  };
  // The tutor may have opened the link in the activation mail.
  const refreshOnReturn = useEffectEvent(refreshFlag);
  // Subscribes once, on mount. The effect event still runs the function of the latest render, so
  // it needs no place in the dependencies.
  useEffect(() => onForeground(() => refreshOnReturn()), []);
  const saveTexts = useSaving(stored, getChangedAccountInfo, updateAccountInfo);
  // True only for a changed, non-empty address of invalid form. An emptied or untouched one
  // doesn't count as broken.
  const hasBrokenEmail = isBrokenEmail(account, stored);
  const [tutor, edit] = useEditorTab(props, {
    // Combines gaps from three sources: the tutor record, the account texts and the texts still to
    // be read.
    findMissing(record) {
      refreshFlag();
      return {
        missingInput: [
          ...missingPersonal(record, account),
          // A complete profile is saved without the address instead.
          ...labelsWhere([props.isForceRead && hasBrokenEmail, t('Tab4_Tutor.PersonalFileView.validEmail')]),
        ],
        missingReading: duties.owed.map(({ name }) => t(name)),
      };
    },
    // `CertDetail` was loaded for the name's lock and badge; it isn't in `PERSONAL_FIELDS`, so it
    // is never sent.
    findChanges: (record, sent) => changedFields(record, sent, PERSONAL_FIELDS),
    // The message is needed because the rest is still saved: with a new nickname and a broken
    // address, `getChangedAccountInfo` keeps the nickname and drops the address.
    saveAccount(tell) {
      if (hasBrokenEmail) showToast(t('Tab4_Tutor.PersonalFileView.emailNotSaved'));
      return saveTexts(account, tell);
    },
  });

  // The verified flag belongs to the stored address, so a different text in the field counts as
  // unverified and stays editable. The WhatsApp field keeps digits only: "12-34" becomes "1234".
  return (
    <Form>
      <OwnPicture sex={tutor.Sex} />
      <Line>
        <Share>
          <SexField tutor={tutor} edit={edit} />
        </Share>
        <Share>
          <BoxField readOnly label={t('General.phoneNum')} value={stored.Phone ?? ''} placeholder="--" />
        </Share>
      </Line>
      <BoxField
        label={t('General.whatsappNumberTitle')}
        placeholder={t('General.whatsappNumber')}
        keyboardType="number-pad"
        value={account.WhatsappPhoneno ?? ''}
        onChangeText={(text) => editAccount({ WhatsappPhoneno: text.replace(/\D/g, '') })}
      />
      <EnglishNameField tutor={tutor} edit={edit} />
      <NicknameField value={account.Nickname} onChange={(Nickname) => editAccount({ Nickname })} />
      <EmailField
        page={props.page}
        value={account.Email}
        isVerified={Boolean(flag?.isEmailActivate) && account.Email === stored.Email}
        onChange={(Email) => editAccount({ Email })}
      />
      <Line>
        <Share>
          <AreaField tutor={tutor} edit={edit} />
        </Share>
        <Share>
          <CareerField tutor={tutor} edit={edit} />
        </Share>
      </Line>
      <ReadingDuties page={props.page} duties={duties} />
    </Form>
  );
};
