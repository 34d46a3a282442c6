/*
 * Shows a text field with the places found for it below, and hands the touched place to the caller
 * together with its details. The typed text goes through usePlaceSearch, which waits for a pause
 * and returns the places, the failure and the progress. A touch on a row fetches the details first
 * and then calls onChoose. A ref holds the place whose details are awaited; typing or leaving the
 * screen empties it, and an answer that comes later is dropped.
 */
import { type AutocompleteResult, type PlaceDetails } from '@crunvo/records';
import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { Spinner } from '@/components/global/Spinner';
import { entryStyle } from '@/components/global/TextBox/Field';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { fetchPlaceDetails } from '@/services/geo/requests';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

import { PlaceMark } from './PlaceMark';
import { searchBox } from './SearchBar';
import { usePlaceSearch } from './usePlaceSearch';

export interface PlaceSearchProps {
  /**
   * Also the field's spoken name, so it should make sense without the drawing around it.
   */
  placeholder: string;
  autoFocus?: boolean;
  /** Stands left of the field. */
  left?: ReactNode;
  /** Stands above the results. */
  firstRow?: ReactNode;
  /** Without details, nobody knows where the place lies. */
  onChoose: (prediction: AutocompleteResult, details: PlaceDetails | undefined) => void;
}

/**
 * A failed request is reported and ends as undefined instead of a rejection, so the choice still
 * reaches onChoose, just without details.
 */
const findDetails = (placeId: string) =>
  fetchPlaceDetails(placeId).catch((error) => {
    notify(error, 'Get place details', 'Place search');
    return undefined;
  });

interface PlaceRowProps {
  place: AutocompleteResult;
  /**
   * True while the details are being fetched, not for as long as the place's name stands in the
   * field.
   */
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The two visible lines are cut when they are too long, so the label gives the whole description.
 * The second line is left out when the place has none.
 */
const PlaceRow = ({ place, isChosen, onPress }: PlaceRowProps) => {
  const { main_text, secondary_text } = place.structured_formatting;
  return (
    <Touchable style={styles.row} onPress={onPress} aria-label={place.description} aria-busy={isChosen}>
      <PlaceMark>{isChosen ? <Spinner /> : <Icon name="pin" size={20} color={$palette.gray9} />}</PlaceMark>
      <View style={styles.texts}>
        <Text style={styles.main} numberOfLines={1}>
          {main_text}
        </Text>
        {secondary_text ? (
          <Text style={styles.secondary} numberOfLines={1}>
            {secondary_text}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
};

/** Stands where places would be. */
const NoPlaces = ({ children }: PropsWithChildren) => (
  <View style={styles.nothing} role="status">
    <Picture name="nothingFound" width={150} />
    <Text style={styles.nothingText}>{children}</Text>
  </View>
);

/** Finds a place of the selected country while the customer types. */
export function PlaceSearch({ placeholder, autoFocus = false, left, firstRow, onChoose }: PlaceSearchProps) {
  // What was typed, and so what is searched for. A choice doesn't change it, which keeps the
  // results on the screen while the details are fetched.
  const [typed, setTyped] = useState('');
  /** Its name stands in the field until somebody types on. */
  const [chosen, setChosen] = useState<AutocompleteResult>();
  // Repeats as state what the ref below knows, because a change of the ref draws nothing.
  const [isLocating, setIsLocating] = useState(false);
  const { places, failure, isSearching, isUpToDate } = usePlaceSearch(typed);
  const entry = useRef<TextInput>(null);
  // A ref and not state: after its wait, a choice must see the present value, while state would
  // still be that of the render in which the row was touched.
  const choice = useRef<AutocompleteResult>(undefined);

  // Whoever has left the search doesn't want to be led on.
  useEffect(() => () => void (choice.current = undefined), []);

  // Both the keyboard and the clear button come through here, so either calls off a choice that
  // still waits for its details.
  const type = (text: string) => {
    choice.current = undefined;
    setIsLocating(false);
    setChosen(undefined);
    setTyped(text);
  };

  const choose = async (place: AutocompleteResult) => {
    // A second touch on the same row while its details are on their way is ignored, so they are
    // fetched once. A touch on another row takes over.
    if (choice.current === place) return;
    choice.current = place;
    setChosen(place);
    setIsLocating(true);
    const details = await findDetails(place.place_id);
    // If A is touched and then B, the answer for A finds B in the ref and stops here; the spinner
    // stays with B, and B alone is passed on.
    if (choice.current !== place) return;
    // Emptied before onChoose, so the same place can be chosen again if the caller keeps the
    // search on the screen.
    choice.current = undefined;
    setIsLocating(false);
    onChoose(place, details);
  };

  // With "ama" typed and "Avenida Amazonas" chosen, the field shows the chosen name over results
  // for "ama". Deleting its last letter then makes "Avenida Amazona" the typed text, and the
  // search goes on from there.
  const text = chosen?.structured_formatting.main_text ?? typed;
  return (
    <View style={styles.search}>
      <View style={styles.bar}>
        {left}
        <View style={[searchBox, styles.box]}>
          <TextInput
            ref={entry}
            style={entryStyle}
            value={text}
            onChangeText={type}
            placeholder={placeholder}
            placeholderTextColor={$palette.gray4}
            aria-label={placeholder}
            autoFocus={autoFocus}
            autoCorrect={false}
            returnKeyType="search"
          />
          {isSearching && <Spinner color={$palette.gray3} />}
          {text ? (
            <Touchable
              drawnSize={20}
              aria-label={t('spoken.clear')}
              onPress={() => {
                // Emptying alone would leave the field without focus if it had lost it, so it is
                // focused again for the next word.
                type('');
                entry.current?.focus();
              }}
            >
              <Icon name="close" size={20} color={$palette.gray9} />
            </Touchable>
          ) : (
            <Icon name="search" size={20} color={$palette.gray9} />
          )}
        </View>
      </View>
      {/* The first touch chooses a place; it doesn't only put the keyboard away. */}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        automaticallyAdjustKeyboardInsets
      >
        {firstRow}
        {places?.map((place) => (
          <PlaceRow
            key={place.place_id}
            place={place}
            isChosen={isLocating && place === chosen}
            onPress={() => void choose(place)}
          />
        ))}
        {failure && <NoPlaces>{getFailureText(failure)}</NoPlaces>}
        {places?.length === 0 && isUpToDate && (
          <NoPlaces>
            {t('products.emptyProductsSearchTitle')}
            {'\n'}
            <Text style={styles.nothingTyped}>{typed.trim()}</Text>
          </NoPlaces>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The flex on the box and on the texts gives them the width that is left; it also makes long names
 * end at the row's edge, where they are cut.
 */
const styles = StyleSheet.create({
  search: { flex: 1, backgroundColor: $palette.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingVertical: $space.s,
    paddingHorizontal: $space.edge,
  },
  box: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    minHeight: 64,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
  },
  texts: { flex: 1 },
  main: { ...$type.label, color: $palette.textBlack },
  secondary: { ...$type.small, color: $palette.gray4 },
  nothing: { alignItems: 'center', gap: $space.m, paddingVertical: $space.xl, paddingHorizontal: $space.xxl },
  nothingText: { ...$type.body, textAlign: 'center', color: $palette.gray4 },
  nothingTyped: { ...$type.label, color: $palette.textBlack },
});
