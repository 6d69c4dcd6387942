/*
 * Asks where the lessons take place: the kind of place, then region, area and street. The region
 * can be tapped or found by the phone's position, which goes through the same answer function as a
 * tap. Taps on the region page are ignored while a search runs, so that a late result can't
 * compete with a choice made by hand.
 */
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { ChoiceGrid } from '@/components/fields/ChoiceGrid';
import { useWhileOpen } from '@/components/page/useAsk';
import { userLocation } from '@/components/pickers/userLocation';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { SECOND } from '@/tools/durations';
import { noteDialog, OnlineLessonsLink } from '../explanations';
import { type FoundArea, findArea } from '../place/findArea';
import { PlaceInput } from '../place/PlaceInput';
import type { Answers } from './answers';
import { Option, Options, QuestionBody, Subheading } from './Options';
import { logTap, type QuestionProps, tapEvent } from './question';

/** How long the district that was found is shown, in milliseconds. */
const SHOW_FOUND = 500;

/** How long the phone may look for its position. Meanwhile the user can choose nothing. */
const LONGEST_SEARCH = 15 * SECOND;

/**
 * Falls back on 'nt' while no region is set, so the area question and its title have a region to
 * show.
 */
export const regionOf = ({ region = 'nt' }: Answers) => PreLoadDataManager.getAddressDataDistrict()[region];

export const PlaceQuestion = ({ page, answers, answer }: QuestionProps) => (
  <QuestionBody>
    <Options
      options={PreLoadDataManager.getTutorialModelOne()}
      held={answers.tutorialModeOne}
      onPress={(tutorialModeOne) => {
        logTap('TM1');
        answer({ tutorialModeOne });
      }}
    />
    <OnlineLessonsLink page={page} event={tapEvent('Online_Tutor')} />
  </QuestionBody>
);

/** Answers the question with the area where the phone is. A position that comes too late is dropped. */
const useCurrentLocation = ({ page, change, answer }: QuestionProps) => {
  const whileOpen = useWhileOpen();
  // Stays true from the tap until the search fails or the question is left, and blocks further
  // taps in the meantime.
  const [isGPS, setIsGPS] = useState(false);
  const [found, setFound] = useState<FoundArea>();
  // An effect event calls the latest answer function without being a dependency of the effect. As
  // a dependency, a new function on a render would restart the timer.
  const goOn = useEffectEvent(answer);
  useEffect(() => {
    if (!found) return undefined;
    const timer = setTimeout(() => goOn(found), SHOW_FOUND);
    // Stops the timer when the question closes, so it can't move the wizard on from a later page.
    return () => clearTimeout(timer);
  }, [found]);

  const locate = async () => {
    setIsGPS(true);
    // Clearing the old district makes the spinner appear, because it shows only while the district
    // is empty.
    change({ region: undefined, district: '' });
    // A failed search counts as permitted but without an address. The user then reads that the
    // position wasn't found, and isn't sent to the permission dialog.
    const { isPermitted, address } = await whileOpen(
      userLocation.find(LONGEST_SEARCH).catch(() => ({ isPermitted: true, address: undefined })),
    );
    if (address) userLocation.save(address);
    if (!isPermitted) page.openDialog(noteDialog('General.locationerr', 'General.setLocationPer'));
    const area = findArea(address ?? '');
    change({ district: area?.district ?? t('Tab2_Student.CreateCase.notLocated') });
    // With an area found, taps stay blocked for the half second in which its name is shown.
    // Without one they are allowed again, so the user can retry or choose a region.
    setIsGPS(area !== undefined);
    setFound(area);
  };
  return { isGPS, locate };
};

export const RegionQuestion = (question: QuestionProps) => {
  const { answers, answer } = question;
  const { isGPS, locate } = useCurrentLocation(question);
  const table = PreLoadDataManager.getAddressDataDistrict();
  // Ignored taps are not logged either, so the event counts only those that had an effect.
  const unlessLocating = (act: () => void) => {
    if (isGPS) return;
    logTap('Region');
    act();
  };
  return (
    <QuestionBody>
      <Options
        options={table.key.map((id) => ({ id, name: table[id].name }))}
        held={answers.region}
        onPress={(region) => unlessLocating(() => answer({ region }))}
      />
      <Option
        name={[t('General.currentLocation'), answers.district].filter(Boolean).join(': ')}
        isMarked={isGPS}
        onPress={() => unlessLocating(locate)}
      >
        {isGPS && !answers.district && (
          <ActivityIndicator aria-label={t('Tab2_Student.CreateCase.locating')} color={Colors.White} />
        )}
      </Option>
    </QuestionBody>
  );
};

/**
 * Shows the areas of the chosen region under the headings of their districts. An area known from
 * before is marked, since its id is already in the address.
 */
export const AreaQuestion = ({ answers, answer }: QuestionProps) => (
  <QuestionBody>
    {Object.entries(regionOf(answers).district).map(([district, areas]) => (
      <Fragment key={district}>
        <Subheading text={district} />
        <ChoiceGrid
          role="radio"
          choices={areas.map(({ id, name }) => ({ id, label: name, selected: answers.address.includes(id) }))}
          onPress={({ id }) => {
            logTap('Address');
            // A new list with one id replaces any earlier address, including one that the phone
            // found.
            answer({ address: [id] });
          }}
        />
      </Fragment>
    ))}
  </QuestionBody>
);

/**
 * Text and coordinates arrive together and are saved in one change, so they don't drift apart
 * while the user types.
 */
export const StreetQuestion = ({ answers, change }: QuestionProps) => (
  <QuestionBody>
    <PlaceInput
      placeholder={t('Case.areatitle')}
      place={{ address: answers.addressDetail, coordinates: answers.addressCoordinates }}
      onChange={({ address, coordinates }) =>
        change({ addressDetail: address, addressCoordinates: coordinates })
      }
    />
  </QuestionBody>
);
