/*
 * Takes a poster from its choice to its closing. A greeting starts with `checkPosterConfig`, which
 * the page calls, and a banner's poster with a change of `keyPosterVisible`; both end in
 * `present`, which either follows a redirect at once or fills the state behind `modal`. The flag
 * in `AppStatusManager` is shared beyond this hook and holds back a greeting once a poster has
 * been shown or closed.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loginLetter } from '@/marketplace/account/loginLetter';
import { now } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { ownValues } from '@/session/ownValues';
import { roleLetter } from '@/session/role';
import type { PosterButton } from '@/session/types';
import { followRedirect, type Places } from '../redirects';
import { type ChosenPoster, greetingPoster, posterOfKey } from './choosePoster';

export interface PosterHost {
  /** The `analyticsKey` of a poster to show now. Set it back to undefined in `onClosePoster`. */
  keyPosterVisible?: string;
  showLoginRegisterDialog?: () => void;
  /** Also called if there is no poster to show. */
  onClosePoster?: () => void;
}

const log = (kind: 'S' | 'C', step: string, poster?: ChosenPoster) =>
  AnalyticsManager.logEvent(
    `${kind}${roleLetter()}${loginLetter()}_InitPopup_${step}${poster?.item.analyticsKey ?? ''}`,
  );

const isConfirmed = async ({ verifyCode }: ChosenPoster) =>
  Boolean(verifyCode && (await ownValues.get(verifyCode)));

/** Shows the platform's posters: one by itself after the start or a login, and any other that a banner opens. */
export const usePoster = (places: Places, host: PosterHost) => {
  const page = useNavigation();
  const [poster, setPoster] = useState<ChosenPoster>();
  const [visible, setVisible] = useState(false);
  /**
   * The configuration's `mode` in which this page has greeted already. So a login on a new line doesn't show the
   * poster again.
   */
  const checkedMode = useRef<number>(undefined);

  // Leaves `poster` set, so `modal.config` keeps its content while the modal is being hidden.
  const onClosePoster = () => {
    setVisible(false);
    host.onClosePoster?.();
    AppStatusManager.setIsAlreadyShowStudentPoster(true);
  };
  const follow = ({ redirectType, redirect, redirectCode }: PosterButton) =>
    followRedirect(
      { redirectType, redirect, code: redirectCode },
      { places, showLoginRegister: host.showLoginRegisterDialog },
    );

  // An item with its own `redirect` is never drawn. It counts as closed before the redirect is
  // followed, so the host hears of the closing first.
  const present = (chosen: ChosenPoster) => {
    if (chosen.item.redirect) {
      onClosePoster();
      return follow({ redirect: chosen.item.redirect });
    }
    AppStatusManager.setIsAlreadyShowStudentPoster(true);
    setPoster(chosen);
    setVisible(true);
    log('S', '', chosen);
  };

  const checkPosterConfig = async () => {
    const config = AppStatusManager.getInitPopupConfig();
    // Nothing is recorded without a configuration, so a later call can still greet.
    if (!config) return;
    if (!config.itemList?.length) {
      log('C', 'Close_');
      return onClosePoster();
    }
    const chosen = greetingPoster(config, now());
    const isNewMode = checkedMode.current !== config.mode;
    // Set before the wait for storage below, so that a second call in the meantime finds this mode
    // already greeted.
    checkedMode.current = config.mode;
    // A redirect is due whatever the mode or an earlier confirmation; a drawn poster needs a new
    // mode and no stored confirmation.
    const isDue = chosen && (chosen.item.redirect || (isNewMode && !(await isConfirmed(chosen))));
    // Tested after the wait, during which the user may have left the page or another poster may
    // have appeared.
    if (isDue && page.isFocused() && !AppStatusManager.isAlreadyShowStudentPoster()) present(chosen);
    else host.onClosePoster?.();
  };

  const showByKey = useEffectEvent((key: string) => {
    const chosen = posterOfKey(AppStatusManager.getInitPopupConfig() ?? {}, key);
    if (chosen) present(chosen);
    else host.onClosePoster?.();
  });
  // Depends on the key alone: new `places` or `host` objects don't show the poster again, and the
  // same key works again only after a change in between.
  useEffect(() => {
    if (host.keyPosterVisible) showByKey(host.keyPosterVisible);
  }, [host.keyPosterVisible]);

  const closeModal = () => {
    log('C', 'Close_', poster);
    onClosePoster();
  };
  // Only this way out stores the `verifyCode`; closing doesn't, so the poster stays due. Without a
  // `btn` the empty object has no `redirect`, and nothing opens.
  const confirm = () => {
    onClosePoster();
    log('C', 'Confirm_', poster);
    if (poster?.verifyCode) ownValues.save(poster.verifyCode, true);
    follow(poster?.item.btn ?? {});
  };

  return { checkPosterConfig, modal: { config: poster?.item ?? {}, visible, confirm, closeModal } };
};
