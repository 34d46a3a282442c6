import { type PropsWithChildren } from 'react';

const phoneWidth = 430;
const isWideWindow = window.self === window.top && window.innerWidth > 600;

/**
 * In a wide window the app runs in a frame as wide as a phone, so that everything in it, dialogs and
 * measured sizes included, sees a phone's screen.
 */
export function PhoneColumn({ children }: PropsWithChildren) {
  if (!isWideWindow) return children;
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
        src={window.location.href}
        allow="geolocation; clipboard-write"
        style={{ width: phoneWidth, height: '100%', border: 0, background: 'white' }}
      />
    </div>
  );
}
