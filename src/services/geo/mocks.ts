import { placeBuilders } from '@/builders';

export const mockGeocode = placeBuilders.buildGeocode();
export const mockReverseGeocodeAddress = placeBuilders.genReverseGeocodeAddresses();
export const mockLocationSectorInfo = placeBuilders.genLocationSectorInfo();

/** Others each time, as if somebody typed on. */
export const genPredictions = placeBuilders.genAutocompleteResult;
