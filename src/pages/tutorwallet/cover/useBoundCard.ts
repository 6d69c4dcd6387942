/*
 * Loads the tutor's bound card and changes it by binding or unbinding. Both changes run through
 * page.submit into change, which sends the request, and on success logs the events and reloads the
 * card. Problems with the card itself come back as a value and failures through onFailure, but
 * both end in the same dialog.
 */
import { errorDialog } from '@/components/dialogs/errorDialog';
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { ask } from '@/net/ask';
import { lookForChange, UNPROVEN } from '@/net/askChecked';
import { askAfterLoss } from '@/net/askRepeatable';
import type { ServerRequest } from '@/net/envelope';
import type { Failure } from '@/net/failureText';
import type { CreditCardDetail } from '@/net/records';
import { requests } from '@/net/requests';
import { done, isReplyLost, mapResult, orEmpty, type Result } from '@/net/results';
import { createCardToken } from '@/platform/cards';
import { whileSameUser } from '@/session/whileSameUser';

const text = textsOf('Tab4_Tutor.CreditCardPage');

const NO_CARD = -1814;

/**
 * The caller chooses how to ask, so the check after a lost reply can use askAfterLoss. The first
 * card in the list counts; an empty list gives null.
 */
const loadCard = async (asking: typeof askAfterLoss = ask) =>
  mapResult(orEmpty(await asking(requests.getCreditCardDetail()), NO_CARD), ([card]) => card ?? null);

/** The tutor's card (null when there is none), and the ways to change it. */
export const useBoundCard = (page: PageHandle) => {
  const card = useLoad(() => loadCard());

  const tell = (problem: string | Failure) =>
    page.openDialog({ ...errorDialog(problem), middleWord: t('General.confirm2') });
  const onFailure = (failure: Failure): true => {
    tell(failure);
    return true;
  };

  /**
   * Sends a change of the card once: a card's token works only once. After a lost reply, the card itself tells whether the
   * change was made. If it doesn't, nobody knows, as the server may still be at work.
   */
  const sendChecked = async (request: ServerRequest<unknown>, isBound: boolean): Promise<Result<unknown>> => {
    const outcome = await ask(request);
    if (!isReplyLost(outcome)) return outcome;
    const isMade = (held: CreditCardDetail | null) => Boolean(held) === isBound;
    const found = await lookForChange(() => loadCard(askAfterLoss), isMade);
    // A lost reply to a binding counts as success if a card is now found, and one to an unbinding
    // if none is.
    if (found.kind === 'done' && isMade(found.value)) return found;
    card.reload();
    return UNPROVEN;
  };

  const change = async (
    request: ServerRequest<unknown>,
    isBound: boolean,
    successEvents: string[],
  ): Promise<Result<undefined>> => {
    const outcome = await sendChecked(request, isBound);
    if (outcome.kind !== 'done') return outcome;
    for (const event of successEvents) AnalyticsManager.logEvent(event);
    // Awaited, so the submission lasts until the reload has ended.
    await card.reload();
    return done(undefined);
  };

  const onRecvCardInfo = async () => {
    // A rejected token request becomes an ordinary error text, so that awaiting it below doesn't
    // throw.
    const answer = whileSameUser(
      createCardToken().catch(() => ({ token: undefined, error: text('inputVerifyCardDetail') })),
    );
    const problem = await page.submit<string | undefined>(
      async () => {
        const { token, error } = await answer;
        if (!token) return done(error);
        // Checked before the bind request, so a card of another funding type never reaches it.
        if (token.funding !== 'Credit') return done(text('noDebitCard'));
        AnalyticsManager.logEvent('C_Tutor_Bind_CreditCard_bind');
        return change(requests.bindCreditCard({ Token: token.id }), true, [
          'Funnel_Tutor_Step_2b',
          'Funnel_Tutor_Step_2',
        ]);
      },
      { onFailure },
    );
    // A successful change has the value undefined and so opens no dialog.
    if (problem?.value) tell(problem.value);
  };

  const confirmUnbindCreditCard = () =>
    page.openDialog({
      title: text('q_bindCard'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      // The request is sent only from this button; cancelling leaves the card as it is.
      rightOnPress: () =>
        page.submit(() => change(requests.unbindCreditCard(), false, ['C_Tutor_Bind_CreditCard_Unbind']), {
          onFailure,
        }),
    });

  return { card, onRecvCardInfo, confirmUnbindCreditCard };
};
