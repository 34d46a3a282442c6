import { type Coordinates } from '@crunvo/records';

/** Tells a browser's position from the moment the customer allows it, and never asks for it. Gives its own end. */
export function followPermittedPosition(tell: (position: Coordinates) => void): () => void {
  let watch: number | undefined;
  let hasEnded = false;
  let permission: PermissionStatus | undefined;

  const follow = () => {
    if (hasEnded || watch !== undefined || permission?.state !== 'granted') return;
    watch = navigator.geolocation.watchPosition(({ coords }) =>
      tell({ lat: coords.latitude, lng: coords.longitude }),
    );
  };

  void navigator.permissions.query({ name: 'geolocation' }).then((status) => {
    permission = status;
    status.addEventListener('change', follow);
    follow();
  });

  return () => {
    hasEnded = true;
    permission?.removeEventListener('change', follow);
    if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  };
}
