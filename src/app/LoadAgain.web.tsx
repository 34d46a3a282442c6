import { getDeviceLanguage } from '@/i18n/deviceLanguage';

// The app's own texts and buttons are in the file that didn't arrive.
const [message, action] = getDeviceLanguage().startsWith('en')
  ? ["The app couldn't be loaded. Check your connection.", 'Retry']
  : ['No pudimos cargar la app. Revisa tu conexión.', 'Reintentar'];

/** Stands on the page's own splash screen when a browser couldn't load all of the app. */
export const LoadAgain = () => (
  <div
    role="alert"
    style={{
      position: 'fixed',
      inset: 0,
      display: 'flex',
      flexDirection: 'column',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 24,
      padding: '32px 32px 12vh',
      font: '18px regular, sans-serif',
      textAlign: 'center',
      textWrap: 'balance',
    }}
  >
    {message}
    <button
      onClick={() => window.location.reload()}
      style={{
        padding: '14px 32px',
        border: 0,
        borderRadius: 999,
        background: 'white',
        color: 'hsla(270, 8%, 15%, 1)',
        font: '18px medium, sans-serif',
      }}
    >
      {action}
    </button>
  </div>
);
