import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

/** What any Expo app costs: the measure for our own. */
const App = () => (
  <View testID="home-screen">
    <Text>Empty</Text>
  </View>
);

registerRootComponent(App);
