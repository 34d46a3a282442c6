/** Places as Google's geocoding and place search describe them. */

export interface Coordinates {
  lat: number;
  lng: number;
}

export interface Viewport {
  northeast: Coordinates;
  southwest: Coordinates;
}

export interface Geometry {
  location: Coordinates;
  /** How exact the point is: "ROOFTOP", "GEOMETRIC_CENTER"… */
  location_type: string;
  viewport: Viewport;
}

/** One part of an address: its types say which, "route" or "country". */
export interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

export interface Geocode {
  formatted_address: string;
  place_id: string;
  address_components: AddressComponent[];
  geometry: Geometry;
  types: string[];
}

export interface PlusCode {
  compound_code: string;
  global_code: string;
}

export interface ReverseGeocodeAddress extends Geocode {
  plus_code?: PlusCode;
}

/** Which part of a text was typed. */
export interface MatchedSubstring {
  length: number;
  offset: number;
}

/** A place that somebody may mean who is still typing. */
export interface AutocompleteResult {
  description: string;
  matched_substrings: MatchedSubstring[];
  place_id: string;
  reference: string;
  structured_formatting: {
    main_text: string;
    main_text_matched_substrings: MatchedSubstring[];
    secondary_text: string;
  };
  terms: { offset: number; value: string }[];
  types: string[];
}

/** A place of the search, once it has been chosen. */
export interface PlaceDetails {
  name: string;
  geometry: Pick<Geometry, 'location' | 'viewport'>;
}
