import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface PlainImageProps {
  address: string;
  /** Its own, because clipping it to the box around it costs a list more than the picture. */
  radius: number;
  onError: () => void;
}

/** A picture and nothing else. In a recycled row, the last one goes before the next one comes. */
export const PlainImage = ({ address, radius, onError }: PlainImageProps) => (
  <Image
    source={address}
    recyclingKey={address}
    contentFit="cover"
    style={[StyleSheet.absoluteFill, { borderRadius: radius }]}
    onError={onError}
  />
);
