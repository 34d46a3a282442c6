import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface PlainImageProps {
  address: string;
  onError: () => void;
}

/** A picture and nothing else. In a recycled row, the last one goes before the next one comes. */
export const PlainImage = ({ address, onError }: PlainImageProps) => (
  <Image
    source={address}
    recyclingKey={address}
    contentFit="cover"
    style={StyleSheet.absoluteFill}
    onError={onError}
  />
);
