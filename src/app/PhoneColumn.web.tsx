import { type PropsWithChildren } from 'react';

const phoneWidth = 430;
const isWideWindow = window.self === window.top && window.innerWidth > 600;

/** A link is followed once, by the app in the frame: a reload of the window starts at the beginning. */
function takeAddress(): string {
  const { href, pathname } = window.location;
  if (pathname !== '/') window.history.replaceState(null, '', '/');
  return href;
}

const address = isWideWindow ? takeAddress() : undefined;

/**
 * In a wide window the app runs in a frame as wide as a phone, so that everything in it, dialogs and
 * measured sizes included, sees a phone's screen.
 */
export function PhoneColumn({ children }: PropsWithChildren) {
  if (!address) return children;
  return (
    <div
      style={{
        display: 'flex',
        justifyContent: 'center',
        width: '100%',
        height: '100vh',
        background: 'hsla(26, 18%, 92%, 1)',
      }}
    >
      <iframe
        title="Crunvo"
        src={address}
        allow="geolocation; clipboard-write"
        style={{ width: phoneWidth, height: '100%', border: 0, background: 'white' }}
      />
    </div>
  );
}
