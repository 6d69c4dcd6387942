import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { WaitingLayer } from '@/components/page/BusyLayer';
import { useWhileOpen } from '@/components/page/useAsk';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { MapRegion } from '@/platform/mapService';
import { type PlaceSuggestion, regionOfPlace, suggestPlaces } from '@/platform/places';
import { AnswerField } from '../AnswerField';

/** An estate or a street. Only a place chosen from the suggestions has coordinates. */
export interface Place {
  address: string;
  coordinates: MapRegion;
}

interface PlaceInputProps {
  place: Place;
  onChange: (place: Place) => void;
  placeholder: string;
  /** The greatest height of the list of suggestions. */
  listHeight?: number;
}

const SHORTEST_SEARCH = 2;

/** A field that suggests places while the student types. Changing the text of a chosen place drops its coordinates. */
export const PlaceInput = ({ place, onChange, placeholder, listHeight }: PlaceInputProps) => {
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [isLocating, setIsLocating] = useState(false);
  const whileOpen = useWhileOpen();
  const chosen = useRef(place);
  /** Counts the changes, to drop the reply to an earlier one. */
  const changes = useRef(0);

  const type = async (address: string) => {
    const change = ++changes.current;
    onChange(address === chosen.current.address ? chosen.current : { address, coordinates: {} });
    const text = address.trim();
    const found = text.length < SHORTEST_SEARCH ? [] : await whileOpen(suggestPlaces(text));
    if (change === changes.current) setSuggestions(found);
  };
  /** Shows a spinner until the coordinates are there: a student who went on at once would lose them. */
  const choose = async (suggestion: PlaceSuggestion) => {
    changes.current += 1;
    setSuggestions([]);
    onChange({ address: suggestion.description, coordinates: {} });
    setIsLocating(true);
    const coordinates = await whileOpen(regionOfPlace(suggestion));
    setIsLocating(false);
    chosen.current = { address: suggestion.description, coordinates };
    onChange(chosen.current);
  };

  return (
    <View>
      <AnswerField autoFocus placeholder={placeholder} value={place.address} onChangeText={type} />
      <ScrollView keyboardShouldPersistTaps="always" style={{ maxHeight: listHeight }}>
        {suggestions.map((suggestion) => (
          <Buttons key={suggestion.place_id} style={styles.row} onPress={() => choose(suggestion)}>
            <Icon name="icn_location_gray" size={18} />
            <ButtonsRow size={Sizes.T5} color={Colors.ContentGray} viewStyles={styles.name}>
              {suggestion.description}
            </ButtonsRow>
          </Buttons>
        ))}
      </ScrollView>
      {isLocating && <WaitingLayer backgroundColor={Colors.backgroundTransparent} />}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  name: { flex: 1 },
});
