/*
 * Opens the provider's page in a popup and waits for its message, or for its closing, which counts
 * as an empty answer. Either way `finish` ends the listening and the watching.
 */
import { type Answer } from './openPage';

const watchEveryMs = 300;

export async function openPage(getAddress: (returnTo: string) => string): Promise<Answer> {
  const address = getAddress(window.location.origin);
  const page = window.open(address, 'choose-account', 'popup,width=420,height=640');
  if (!page) throw new Error('The browser blocked the window');

  return new Promise((resolve) => {
    const finish = (answer: Answer) => {
      clearInterval(watch);
      window.removeEventListener('message', receive);
      page.close();
      resolve(answer);
    };
    // Any page can send messages to this one: only the provider's own window is believed.
    const receive = ({ source, origin, data }: MessageEvent<Answer>) => {
      if (source === page && origin === new URL(address).origin) finish(data);
    };
    // A window closed by hand sends this page no message, so its state is looked up regularly.
    const watch = setInterval(() => page.closed && finish({}), watchEveryMs);
    window.addEventListener('message', receive);
  });
}
