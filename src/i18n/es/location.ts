/**
 * Spanish texts for choosing a country, a service, an address or a store, and for asking for
 * access to the location. They serve each device that is not set to English, and fill in for a
 * path that English lacks. The lookup writes values unescaped, so an address with "&" or quotes
 * appears in distanceAndAddress just as it was given. stores.nearYou puts number and unit together
 * without a space, "2km Cerca de ti", and a test holds it to that. Access to the location has two
 * descriptions, one for a phone's settings and one for a browser's; a change of wording usually
 * concerns both.
 */
export const location = {
  chooseCountryModal: {
    title: 'Selecciona tu país',
  },
  chooseServiceModal: {
    title: '¿Cómo quieres recibir tu pedido?',
    chooseOrder: 'Elige cómo pedir',
  },
  locationUserModal: {
    title: '¿Dónde estás?',
    description: 'Comparte tu ubicación para mostrarte el menú y los restaurantes más cercanos',
    enablePermissionsInYourSettingsTitle: 'Activa tu ubicación',
    enablePermissionsInYourSettingsDescription:
      'Permite el acceso a tu ubicación en los ajustes de tu teléfono o búscate en el mapa',
    enablePermissionsInYourBrowserDescription:
      'Permite el acceso a tu ubicación en los ajustes que tu navegador tiene para esta página, o búscate en el mapa',
  },
  backgroundLocationModal: {
    title: 'Entérate de lo que pasa cerca de ti',
    description:
      'Permite el acceso a tu ubicación todo el tiempo para avisarte de promociones en los restaurantes cercanos, incluso con la app cerrada',
  },
  chooseLocationMap: {
    title: 'Elige tu ubicación',
    useMyLocation: 'Usar mi ubicación',
    confirmLocation: 'Confirmar ubicación',
    searchLocation: 'Busca tu dirección',
    useCurrentLocation: 'Usar mi ubicación actual',
    findAddress: 'Buscar la dirección en el mapa',
    addNewLocation: 'Agregar nueva ubicación',
  },
  shippingAddress: {
    newAddress: 'Nueva dirección',
    deleteSuccess: 'Dirección eliminada correctamente',
    deleteFail: 'No pudimos eliminar la dirección',
    placeholder: 'Ej.: Casa blanca junto al parque',
    homeNumber: 'Número de casa o departamento',
    homeNumberPlaceholder: 'Ej.: N34-120, departamento 5B',
    correctYourPhoneNumber: 'Necesitas corregir tu numero telefónico',
    createSuccess: 'Dirección creada correctamente',
  },
  catologueAddress: {
    title: 'Elige tu dirección',
  },
  tags: {
    title: 'Guardar como',
    home: 'Casa',
    work: 'Trabajo',
    other: 'Otro',
  },
  stores: {
    chooseNearbyStore: 'Elige una tienda cercana',
    selectNearbyStore: 'Seleccionar la tienda más cercana',
    searchInMap: 'Buscar en el mapa',
    showMoreStores: 'Ver más tiendas',
    searchPlaceholder: 'Busca una tienda cerca de...',
    chooseRestaurant: 'Elige tu restaurante',
    closedWillOpenAt: 'Cerrado - Abre:',
    openWillCloseAt: 'Abierto - Cierra:',
    today: 'Hoy',
    tomorrow: 'Mañana',
    noDefaultStore: 'No hay tiendas por defecto',
    infoStore: 'Información de la tienda',
    services: 'Servicios',
    chooseCurrentRestaurant: 'Elegir este restaurante',
    noStoresAvailable: 'No hay tiendas disponibles',
    noStoresAvailableDescription: 'No encontramos tiendas cerca de ti. Intenta cambiar tu ubicación.',
    changeLocation: 'Cambiar ubicación',
    nearYou: '{{distance}}{{unit}} Cerca de ti',
    distanceAndAddress: 'A {{distance}}  km - {{address}}',
  },
  pickUpMode: {
    inPlace: 'Para servirse',
    toGo: 'Para llevar',
    inDrive: 'En tu auto',
  },
};
