/*
 * Holds the feedback form and takes it from checking to sending. submit first looks for a problem
 * in the content, then lets the page run send, which uploads the photos before it sends the
 * feedback that names them. The outcomes of send are keys of the feedback texts, so submit can
 * show them directly. A failure keeps the form as it was for another try; only success empties it.
 */
import { useRef, useState } from 'react';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import type { ChosenImage } from '@/components/media/ModalCertUploadMaxThree';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { ask } from '@/net/ask';
import { FileUploadManager } from '@/net/FileUploadManager';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { deviceOS, osMajorVersion } from '@/platform/device';
import { feedbackProblem } from './feedbackRules';

const text = textsOf('Tab4_Tutor.Feedback');

interface Form {
  feedBack: string;
  contact: string;
  images: readonly ChosenImage[];
}

const EMPTY: Form = { feedBack: '', contact: '', images: [] };

/** The content of the feedback form, and the ways to send or leave it. */
export const useFeedback = (page: PageHandle) => {
  const [form, setForm] = useState(EMPTY);
  const { feedBack, contact, images } = form;
  const [sentCount, setSentCount] = useState(0);
  const change = (part: Partial<Form>) => setForm((held) => ({ ...held, ...part }));
  // Remembers the last upload by the identity of its images array. If the upload works but the
  // sending fails, a second try reuses the references; a changed selection is a new array and is
  // uploaded again.
  const uploaded = useRef<{ images: Form['images']; references: string[] }>(undefined);

  const remind = (content: string, more?: AlertsModalOptions) =>
    page.openDialog({ title: t('General.reminder'), content, middleWord: t('General.confirm'), ...more });

  /** The photos' names on the server; undefined when the upload fails. The same photos are uploaded only once. */
  const uploadPhoto = async (): Promise<string[] | undefined> => {
    // An empty list means there is nothing to upload. It is truthy, so send doesn't take it for a
    // failed upload.
    if (images.length === 0) return [];
    if (uploaded.current?.images !== images) {
      const outcome = await FileUploadManager.uploadMultiFeedBackPhoto([...images]);
      if (outcome.kind !== 'done' || !outcome.value?.Photo) return undefined;
      // Photo may be one name or a list; flat makes a list of either: 'a' becomes ['a'], and ['a',
      // 'b'] stays as it is.
      uploaded.current = { images, references: [outcome.value.Photo].flat() };
    }
    return uploaded.current.references;
  };

  const send = async (): Promise<Result<'failUploadImage' | 'submitFeedbackSucc' | 'submitFeedbackFail'>> => {
    const photo = await uploadPhoto();
    if (!photo) return done('failUploadImage');
    const device = { platform: deviceOS(), deviceVersion: osMajorVersion() };
    const reply = await ask(requests.sendFeedBack({ feedBack, contact, photo, ...device }));
    return done(reply.kind === 'done' ? 'submitFeedbackSucc' : 'submitFeedbackFail');
  };

  const submit = async () => {
    const problem = feedbackProblem(feedBack, contact);
    if (problem) return remind(text(problem));
    const end = await page.submit(send);
    // Without a result from the page there is nothing to tell, and the form keeps its content.
    if (!end) return;
    if (end.value !== 'submitFeedbackSucc') return remind(text(end.value));
    setForm(EMPTY);
    // The new count is the picker's new key, so its own list is emptied along with the form.
    setSentCount(sentCount + 1);
    remind(text(end.value), { middleOnPress: goBack });
  };

  const askingLeave = () =>
    remind(t('Tab4_Tutor.TutorProfileHistoryEditPage.unsaveLeave'), {
      middleWord: null,
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: goBack,
    });

  const isTouched = feedBack !== '' || contact !== '' || images.length > 0;
  return {
    ...form,
    isTouched,
    /** The picker's `key`: it keeps its own list, and a new key empties it after sending. */
    sentCount,
    change,
    submit,
    back: isTouched ? askingLeave : goBack,
  };
};
