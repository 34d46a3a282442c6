import { setWasmUrl } from '@lottiefiles/dotlottie-react';
import wasm from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import { Asset } from 'expo-asset';

// Otherwise the player would fetch this file from a public network.
setWasmUrl(Asset.fromModule(wasm).uri);

export { default } from 'lottie-react-native';
