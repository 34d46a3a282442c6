/**
 * English texts for choosing a country, a service, an address or a store, and for asking for
 * access to the location. Names in double braces are filled in by the caller: stores.nearYou with
 * distance 2 and unit "km" reads "2km Near you", while distanceAndAddress has its "km" written in
 * the text and takes just the number and the address. The names in braces must be the same as in
 * Spanish, though their order may differ. closedWillOpenAt and openWillCloseAt end at the colon,
 * so whoever adds the hour must bring the space.
 */
export const location = {
  chooseCountryModal: {
    title: 'Select your country',
  },
  chooseServiceModal: {
    title: 'How do you want to get your order?',
    chooseOrder: 'Choose how to order',
  },
  locationUserModal: {
    title: 'Where are you?',
    description: 'Share your location to see the menu and the restaurants near you',
    enablePermissionsInYourSettingsTitle: 'Turn on your location',
    enablePermissionsInYourSettingsDescription:
      "Allow access to your location in your phone's settings or find yourself on the map",
    enablePermissionsInYourBrowserDescription:
      "Allow access to your location in your browser's settings for this page, or find yourself on the map",
  },
  backgroundLocationModal: {
    title: "Know what's going on near you",
    description:
      "Allow access to your location all the time and we'll tell you about promotions at restaurants nearby, even when the app is closed",
  },
  chooseLocationMap: {
    title: 'Choose your location',
    useMyLocation: 'Use my location',
    confirmLocation: 'Confirm location',
    searchLocation: 'Search for your address',
    useCurrentLocation: 'Use my current location',
    findAddress: 'Find the address on the map',
    addNewLocation: 'Add new location',
  },
  shippingAddress: {
    newAddress: 'New address',
    deleteSuccess: 'Address deleted successfully',
    deleteFail: "We couldn't delete the address",
    placeholder: 'E.g. White house next to the park',
    homeNumber: 'House or apartment number',
    homeNumberPlaceholder: 'E.g. N34-120, apartment 5B',
    correctYourPhoneNumber: 'You must correct your phone number',
    createSuccess: 'Address created successfully',
  },
  catologueAddress: {
    title: 'Choose your address',
  },
  tags: {
    title: 'Save as',
    home: 'Home',
    work: 'Work',
    other: 'Other',
  },
  stores: {
    chooseNearbyStore: 'Choose a nearby store',
    selectNearbyStore: 'Select the nearest store',
    searchInMap: 'Search on the map',
    showMoreStores: 'See more stores',
    searchPlaceholder: 'Search for a store near...',
    chooseRestaurant: 'Choose your restaurant',
    closedWillOpenAt: 'Closed - Opens:',
    openWillCloseAt: 'Open - Closes:',
    today: 'Today',
    tomorrow: 'Tomorrow',
    noDefaultStore: 'No default store',
    infoStore: 'Store information',
    services: 'Services',
    chooseCurrentRestaurant: 'Choose this restaurant',
    noStoresAvailable: 'No stores available',
    noStoresAvailableDescription: 'We found no stores near you. Try changing your location.',
    changeLocation: 'Change location',
    nearYou: '{{distance}}{{unit}} Near you',
    distanceAndAddress: '{{distance}}  km away - {{address}}',
  },
  pickUpMode: {
    inPlace: 'To be served',
    toGo: 'To carry out',
    inDrive: 'In your car',
  },
};
