import { type CountryCode } from '@crunvo/records';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';

import { CONSTANTS } from '@/config/constants';
import { readText, removeText, writeText } from '@/platform/storage';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { notify } from '@/utils/notify';

/** After this time the customer gets a home without its picture, which may still come. */
const patience = 6000;

/** Notes a country's picture for the next start, and gives the one that was noted before. */
async function notePicture(country: CountryCode, address: string | undefined): Promise<string | undefined> {
  const key = CONSTANTS.STORAGE.homePicture(country);
  const noted = await readText(key);
  if (address && address !== noted) await writeText(key, address);
  if (!address && noted) await removeText(key);
  return noted;
}

/**
 * The picture behind the home screen. While it is on its way, the strips of the splash go on playing; they end as
 * soon as there is nothing to wait for.
 */
export function useHomePicture() {
  const country = useCountriesStore((state) => state.selectedCountry?.code);
  const parameters = useAppParametersStore((state) => state.appParameters);
  const isLoaded = useGlobalStore((state) => state.isImageLoaded);
  const isFollowingLink = useDeepLinksStore((state) => state.startDeepLinksFlow);
  const isFocused = useIsFocused();
  const [isGivenUp, setIsGivenUp] = useState(false);

  const address = parameters?.homeImageUrl;
  const hasParameters = parameters !== undefined;
  const isWaiting = isFocused && !isLoaded && !isFollowingLink && !isGivenUp;

  useEffect(() => {
    if (!country) return;
    let isOvertaken = false;
    const decide = async () => {
      const noted = await notePicture(country, address).catch((error) =>
        notify(error, 'Note home picture', 'Home screen'),
      );
      const mayCome = address ?? (noted && !hasParameters);
      if (!mayCome && !isOvertaken) setIsGivenUp(true);
    };
    void decide();
    return () => {
      isOvertaken = true;
    };
  }, [country, address, hasParameters]);

  // Before the picture itself can say that it is there.
  useLayoutEffect(() => {
    if (address) useGlobalStore.getState().setIsImageLoaded(false);
  }, [address]);

  useEffect(() => {
    useGlobalStore.getState().setShowHomeStrips(isWaiting);
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsGivenUp(true), patience);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  /** A picture that fails counts as loaded: there is nothing to wait for. */
  const endLoading = () => {
    useGlobalStore.getState().setIsImageLoaded(true);
    setIsGivenUp(false);
  };
  return { address, endLoading };
}
