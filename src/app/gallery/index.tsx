/*
 * Puts the gallery's parts on one scrolling page, inside the providers they need without the app's
 * navigator. A location is put into the store on import, before the first render, so the parts
 * find one at once.
 */
import { NavigationContainer } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ToastHost } from '@/components/global/overlays/Toast';

import { useGeoStore } from '@/stores/useGeoStore';

import { Actions } from './Actions';
import { Content } from './Content';
import { Entries } from './Entries';
import { Foundations } from './Foundations';
import { Pages } from './Pages';
import { Schedule } from './Schedule';

/** For the header's line. */
useGeoStore.setState({
  selectedLocation: {
    lat: -2.19,
    lng: -79.88,
    place: 'Av. 9 de Octubre y Boyacá, edificio San Francisco 300',
  },
});

/** Every piece of the kit in every state. It is no part of a build. */
export default function Gallery() {
  // The container holds no navigator; it just gives the pieces a navigation context, and its title
  // handling is off so that the tab keeps its own title. ToastHost stands after the ScrollView,
  // outside it, so that toasts don't scroll away with the page.
  return (
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <ScrollView>
          <Content />
          <Actions />
          <Entries />
          <Schedule />
          <Pages />
          <Foundations />
        </ScrollView>
      </NavigationContainer>
      <ToastHost />
    </SafeAreaProvider>
  );
}
