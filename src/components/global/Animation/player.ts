export { default as Player } from 'lottie-react-native';
