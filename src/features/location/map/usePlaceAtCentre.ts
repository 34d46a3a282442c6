import { type Coordinates } from '@crunvo/records';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { CHILE } from '@/config/countries';
import { t } from '@/i18n';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type MapRegion } from '@/platform/places/map';
import { fetchLocationSectorInfo } from '@/services/geo/requests';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { getPlaceUtility, isGeoOutOfCoverage, type Place } from '@/utils/location';
import { notify } from '@/utils/notify';

import { getMapCountry } from './mapCountry';

/** What to call a point. Chileans tell streets of the same name apart by the rest of the address. */
export const getPlaceText = ({ place, formattedAddress }: Place): string =>
  (getMapCountry().code === CHILE.code && formattedAddress?.trim()) || place;

/** A point, and what it is called where that is known. */
export interface PointOnMap {
  latitude: number;
  longitude: number;
  text?: string;
}

const round = (degrees: number | undefined) => degrees?.toFixed(6);

/** The centre on which the map rests: what is there, and whether any restaurant delivers to it. */
export function usePlaceAtCentre(start: MapRegion) {
  const { latitude, longitude, googlePlace } = useRouteParams('ChooseLocationMap');
  /** Without a text, nobody knows what stands there. */
  const [place, setPlace] = useState<{ centre: MapRegion; text?: string }>({
    centre: start,
    text: googlePlace ?? '',
  });
  const [isOutOfCoverage, setIsOutOfCoverage] = useState(false);
  const region = useRef(start);
  const lastCheck = useRef<Coordinates>(undefined);

  const checkOutOfCoverage = (point: Coordinates) => {
    const vendorId = useAppParametersStore.getState().appParametersIds?.vendorId;
    if (!vendorId) return;
    lastCheck.current = point;
    fetchLocationSectorInfo(point, vendorId, getMapCountry().id).then(
      (info) => {
        if (lastCheck.current === point) setIsOutOfCoverage(isGeoOutOfCoverage(info));
      },
      (error) => notify(error, 'Get coverage of a point', 'Choose location map'),
    );
  };

  const describe = async (centre: MapRegion): Promise<string | undefined> => {
    const isStart =
      round(centre.latitude) === round(latitude) && round(centre.longitude) === round(longitude);
    if (isStart && googlePlace) return googlePlace;
    const found = await getPlaceUtility({ lat: centre.latitude, lng: centre.longitude }).catch(
      () => undefined,
    );
    return found && getPlaceText(found);
  };

  const rest = async (centre: MapRegion) => {
    region.current = centre;
    checkOutOfCoverage({ lat: centre.latitude, lng: centre.longitude });
    const text = await describe(centre);
    if (region.current === centre) setPlace({ centre, text });
  };

  /** The text shown may still tell of an earlier centre. */
  const getPoint = (): PointOnMap => ({
    ...region.current,
    text: place.centre === region.current ? place.text : undefined,
  });

  const checkStart = useEffectEvent(() => checkOutOfCoverage({ lat: start.latitude, lng: start.longitude }));
  useEffect(() => checkStart(), []);

  return { region, placeText: place.text ?? t('errors.impreciseLocation'), isOutOfCoverage, rest, getPoint };
}
