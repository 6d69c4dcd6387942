/*
 * Shows a tutor's levels and prices, and serves as both the overview and the price editor. The
 * overview loads its terms and opens this same page again in edit mode, handing over levels,
 * prices and a callback. The editor returns its prices through that callback when it is left, and
 * the overview saves everything when it is left in turn. Changes in between live only in the
 * loaded `terms`.
 */
import { StyleSheet } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { goBack, push } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { loadTutorFields, updateTutorInfo } from '@/marketplace/tutor/ownRecord';
import { PriceTable } from '@/marketplace/tutor/PriceTable';
import { ProfileSection } from '@/marketplace/tutor/ProfileSection';
import {
  generatedDisplayPriceGroupList,
  getCorrectTeachYear,
  getFormattedPriceGroup,
  isCheckDefault,
  resetToSuggestedPrice,
} from '@/marketplace/tutor/prices';
import type { PriceSetting } from '@/net/records';
import { done, mapResult } from '@/net/results';
import { IconButton, Toggle } from '../controls';
import { LevelChoice } from './LevelChoice';

const text = textsOf('Tab4_Tutor.TutorPriceSettingPage');

/**
 * Levels and prices are held together because the levels decide which price groups are shown and
 * saved.
 */
interface Terms {
  levels: readonly string[];
  prices: PriceSetting;
}

/**
 * A tutor without saved prices gets an empty object, so the table and the price helpers have
 * something to work on.
 */
const loadTerms = async () =>
  mapResult(
    await loadTutorFields(['PriceSetting', 'Teach_student_level']),
    (tutor): Terms => ({
      levels: getCorrectTeachYear(tutor.Teach_student_level),
      prices: tutor.PriceSetting ?? {},
    }),
  );

/** A tutor's levels and prices. Leaving the page saves them, or passes the prices to `callback` if there is one. */
export const TutorPriceSettingPage = () => {
  const page = usePage();
  // The defaults cover a page opened without terms, and the empty `teachYear` is what makes it
  // load them.
  const { isEditMode, teachYear = [], priceGroup = {}, callback } = useParams<'TutorPriceSettingPage'>();
  // Levels passed as parameters are used as they are, with no request, so the editor starts from
  // the overview's unsaved state and not from the stored record.
  const terms = useLoad<Terms>(async () =>
    teachYear.length > 0 ? done({ levels: teachYear, prices: priceGroup }) : loadTerms(),
  );
  const change = (part: Partial<Terms>) => terms.update((held) => ({ ...held, ...part }));
  const groupsOf = ({ levels }: Terms) => generatedDisplayPriceGroupList(levels);

  // With a callback, the prices go back unformatted, and the parameter stands in if there is no
  // value yet. Without one, the record is updated, but only if the terms were loaded, so leaving
  // early or after a failed load can't overwrite stored prices with blanks.
  const back = () => {
    const { value } = terms;
    if (callback) callback(value?.prices ?? priceGroup);
    else if (value)
      updateTutorInfo({
        PriceSetting: getFormattedPriceGroup(value.prices, groupsOf(value)),
        Teach_student_level: value.levels,
      });
    // The update isn't awaited, so the page closes at once whatever becomes of the request.
    goBack();
  };

  // The level and price options are left out in edit mode, and only there does the table get an
  // `onChange`. In the overview the prices can be read but not typed over.
  return (
    <Page isForm page={page} title={text('title')} onBack={back}>
      <PageScroll contentContainerStyle={styles.body}>
        <Loaded load={terms}>
          {(held) => (
            <>
              {!isEditMode && <Choices terms={held} change={change} />}
              <PriceTable
                groups={groupsOf(held)}
                prices={held.prices}
                onChange={isEditMode ? (prices) => change({ prices }) : undefined}
              />
            </>
          )}
        </Loaded>
      </PageScroll>
    </Page>
  );
};

/**
 * Works on the overview's terms through `change`; its edits are saved when the overview is left.
 */
const Choices = ({
  terms: { levels, prices },
  change,
}: {
  terms: Terms;
  change: (part: Partial<Terms>) => void;
}) => {
  // The toggle is on and disabled while the prices are the suggested ones. Switching it on resets
  // them, and it goes off again only when the prices themselves differ, so there is no separate
  // setting to keep in step.
  const isSuggested = isCheckDefault(prices);
  const edit = () =>
    push('TutorPriceSettingPage', {
      isEditMode: true,
      teachYear: levels,
      priceGroup: prices,
      // Runs as the editor closes and puts the edited prices into this page's terms, ready for its
      // own save.
      callback: (edited) => change({ prices: edited }),
    });
  // The pencil needs at least one level. An editor opened with an empty `teachYear` would load the
  // stored terms and ignore the prices passed to it.
  return (
    <>
      <LevelChoice
        levels={levels}
        event="C_Tutor_Positioning_TeachLevel"
        onChange={(chosen) => change({ levels: chosen })}
      />
      <ProfileSection
        title={text('suggested_price')}
        aside={
          <Toggle
            label={text('suggested_price')}
            value={isSuggested}
            disabled={isSuggested}
            onChange={() => change({ prices: resetToSuggestedPrice(prices) })}
          />
        }
      />
      <ProfileSection
        title={text('my_salary')}
        aside={
          levels.length > 0 && (
            <IconButton label={text('title')} icon="btn_pencil_blue_green" onPress={edit} />
          )
        }
      >
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray}>
          {text('pricesetting_remark')}
        </ButtonsRow>
      </ProfileSection>
    </>
  );
};

const styles = StyleSheet.create({ body: { gap: 22 } });
