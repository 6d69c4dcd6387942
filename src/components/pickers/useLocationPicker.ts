/*
 * Holds the state of an open location picker and connects the pure rules of locationRules with the
 * stored address, the phone's position and the caller's callbacks. A tap or an answer becomes an
 * outcome that goes through `take`, which shows it, reports changed areas and passes on a notice.
 * Answers that arrive late are checked against `present`, since the state of their own render may
 * be old by then.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { whileSameUser } from '@/session/whileSameUser';
import {
  answerPosition,
  askPosition,
  districtsOf,
  forgetAddress,
  type LocationNotice,
  type LocationOptions,
  type LocationOutcome,
  type LocationState,
  recallAddress,
  tapArea,
} from './locationRules';
import { userLocation } from './userLocation';

/** Gets the chosen areas and their districts. */
export type SetAreas = (areas: readonly string[], districts: readonly string[]) => void;

interface LocationPickerProps extends LocationOptions {
  isOpen: boolean;
  areas?: readonly string[];
  setValue?: SetAreas;
  showNotice: (notice: LocationNotice) => void;
}

/** Runs the rules of the location picker while it is open, with the phone's position and the address found last. */
export const useLocationPicker = ({
  isOpen,
  areas = [],
  setValue,
  showNotice,
  ...options
}: LocationPickerProps) => {
  const [state, setState] = useState<LocationState>({ areas });
  /** The latest state, for answers that arrive later. Undefined when the picker has been closed. */
  const present = useRef<LocationState | undefined>(state);

  // Sets the ref along with the state, because the ref must be right at once, before React renders
  // again.
  const show = (next: LocationState) => {
    present.current = next;
    setState(next);
  };
  const report = ({ areas: chosen }: LocationState) =>
    setValue?.(chosen, districtsOf(options.districts, chosen));
  const take = ({ state: next, notice }: LocationOutcome) => {
    // Must be compared before `show`, which overwrites `present`. The comparison is by identity,
    // so a new array with the same areas counts as a change.
    const hasChanged = next.areas !== present.current?.areas;
    show(next);
    if (hasChanged) report(next);
    if (notice) showNotice(notice);
  };

  // An effect event, so the late address meets the newest options although the effect below runs
  // only on mounting.
  const recall = useEffectEvent((address?: string) => {
    if (address && present.current) take(recallAddress(present.current, address, options));
  });
  useEffect(() => {
    userLocation.read().then((address) => recall(address));
  }, []);
  useEffect(() => {
    if (!isOpen) present.current = undefined;
  }, [isOpen]);

  return {
    state,
    report: () => report(state),
    tapArea: (area: string) => take(tapArea(state, area, options)),
    openDistrict: (district?: string) => show({ ...state, district }),
    forgetAddress() {
      userLocation.forget();
      show(forgetAddress(state));
    },
    async locate() {
      AnalyticsManager.logEvent('C_LocationView_GPS');
      userLocation.forget();
      const asked = askPosition(state);
      show(asked);
      const answer = await whileSameUser(userLocation.find());
      const outcome = answerPosition(present.current, asked.lookup, answer, options);
      // Stops before saving, so an answer that changes nothing leaves the address forgotten and
      // shows no notice.
      if (!outcome.state || outcome.state === present.current) return;
      if (answer.address) userLocation.save(answer.address);
      take({ ...outcome, state: outcome.state });
    },
  };
};
