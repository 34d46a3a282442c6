/*
 * Shows the countries in a bottom sheet and carries out the choice. A press travels from the row
 * through onChoose to choose, which takes one of two paths: at the first start the country is
 * stored and selected directly, later useChooseCountry moves the app over from the old country.
 * The parent owns the visibility and is told through onDismiss when to end it. Errors that come
 * out of either path are reported and shown to the customer in one place.
 */
import { type Country } from '@crunvo/records';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { BottomDialog } from '@/components/global/BottomDialog';
import { BrandStrips } from '@/components/global/BrandStrips';
import { CustomIcon } from '@/components/global/CustomIcon';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { showError } from '@/stores/useGlobalStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCountryFlagIconUtility } from '@/utils/countries';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';
import { toSentenceCaseUtility } from '@/utils/texts';

import { selectCountry, storeCountry } from './selection';
import { useChooseCountry } from './useChooseCountry';
import { useCountries } from './useCountries';

/** A country without a flag of its own shows Ecuador's. */
export const getFlagIconHelper = (code: string) => getCountryFlagIconUtility(code, 36);

export const ChooseCountryModalPlaceholder = () => (
  <Placeholder style={styles.list}>
    {[0, 1, 2, 3, 4].map((index) => (
      <PlaceholderBlock key={index} height={rowHeight} radius={$radius.medium} />
    ))}
  </Placeholder>
);

interface CountryRowProps {
  country: Country;
  onPress: () => void;
}

const CountryRow = ({ country: { code, name }, onPress }: CountryRowProps) => (
  <Touchable style={styles.row} feedback="shrink" onPress={onPress}>
    <View style={styles.flag}>{getFlagIconHelper(code)}</View>
    <Text style={styles.name} {...recordable}>
      {toSentenceCaseUtility(name)}
    </Text>
    <Icon name="right" size={20} color={$palette.gray3} />
  </Touchable>
);

/** Loads only once the sheet is open. */
function CountryList({ onChoose }: { onChoose: (country: Country) => void }) {
  const countries = useCountries();
  // Only a missing list shows the placeholder. An empty array is truthy and draws a list without
  // rows.
  if (!countries) return <ChooseCountryModalPlaceholder />;
  return (
    <View style={styles.list}>
      {countries.map((country) => (
        <CountryRow key={country.id} country={country} onPress={() => onChoose(country)} />
      ))}
    </View>
  );
}

/** Nobody gets further without a country, so the choice counts for today even where it can't be kept. */
async function chooseFirstCountry(country: Country): Promise<void> {
  // The failure is caught on this call alone, so the next line runs whether or not the country
  // could be written.
  await storeCountry(country).catch((error) => notify(error, 'Store selected country', 'Country choice'));
  // Throws for a country without ids in this build, and choose then shows the error.
  selectCountry(country);
}

export interface ChooseCountryModalProps {
  visible: boolean;
  /** Called whenever the sheet closes itself. */
  onDismiss: () => void;
  /** The first start: there is no way around a choice. */
  isFromInitApp?: boolean;
}

export function ChooseCountryModal({ visible, onDismiss, isFromInitApp = false }: ChooseCountryModalProps) {
  const { handleChangeCountry } = useChooseCountry();
  // Strictly more than 760: a window exactly that high gets the strips instead of the picture,
  // even at the first start.
  const hasRoom = useWindowDimensions().height > 760;

  // Catches the errors of both paths itself, which is why the list can drop the promise with void.
  const choose = async (country: Country) => {
    try {
      // handleChangeCountry can't serve the first start: it throws as long as no country is
      // selected, since it needs one to move away from.
      if (isFromInitApp) await chooseFirstCountry(country);
      // The place of this call matters on both paths. At the first start the parent hears of the
      // closing once a country is selected; later the sheet goes away before the change, which
      // waits for the network under the global loading state.
      onDismiss();
      if (!isFromInitApp) await handleChangeCountry(country);
    } catch (error) {
      // When a later change fails, this is the second call for one choice, so onDismiss has to
      // bear being repeated. Setting a flag to false, as the country row does, is fine.
      onDismiss();
      notify(error, 'Choose country', 'Country choice');
      showError({ title: getFailureText(error) });
    }
  };

  // At the first start onClose is left undefined, so the dialog gets no handler with which to
  // close without a choice.
  return (
    <BottomDialog
      visible={visible}
      name={t('chooseCountryModal.title')}
      freeTop={isFromInitApp ? '8%' : '20%'}
      onClose={isFromInitApp ? undefined : onDismiss}
    >
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {isFromInitApp && hasRoom ? (
          <CustomIcon icon={<Picture name="burgerInTheMaking" width={180} />} customStyles={styles.picture} />
        ) : (
          <BrandStrips />
        )}
        <Text style={styles.title} role="heading" {...recordable}>
          {t('chooseCountryModal.title')}
        </Text>
        <CountryList onChoose={(country) => void choose(country)} />
      </ScrollView>
    </BottomDialog>
  );
}

/**
 * Shared by the rows and their placeholder blocks, so the rows keep their height when the
 * countries arrive. It may stand below its users because they read it only while rendering, after
 * the module has run.
 */
const rowHeight = 76;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: $space.xl,
    paddingHorizontal: $space.edge,
  },
  picture: { alignSelf: 'center' },
  title: {
    ...$type.title,
    marginTop: $space.l,
    marginBottom: $space.xl,
    textAlign: 'center',
    color: $palette.textBlack,
  },
  list: { gap: $space.m },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.l,
    height: rowHeight,
    paddingHorizontal: $space.l,
    borderRadius: $radius.medium,
    backgroundColor: $palette.gray1,
  },
  flag: { borderRadius: $radius.pill, overflow: 'hidden' },
  name: { ...$type.heading, flex: 1, color: $palette.textBlack },
});
