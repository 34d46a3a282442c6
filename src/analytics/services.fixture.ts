import { sendWaiting } from '@/platform/eventSinks/recorder';

export interface Told {
  name: string;
  payload?: Record<string, unknown>;
}

type Heard = Partial<Record<string, Told[]>>;

/** Listens in the place of the outside services; call it at the top of a test file. */
export function hearServices() {
  let heard: Heard = {};
  const answer = jest.fn();

  beforeEach(() => {
    answer.mockReset().mockResolvedValue({ status: 204 });
    globalThis.fetch = (url, request) => {
      const service = String(url).split('/').pop() as string;
      heard[service] = [...(heard[service] ?? []), ...JSON.parse(String(request?.body)).events];
      return answer(service);
    };
  });

  return {
    /** How they answer. */
    answer,
    /** What each of them has been told since the last time, in order. */
    async listen(): Promise<Heard> {
      // Nobody waits for a service that never answers.
      await Promise.race([sendWaiting(), new Promise(setImmediate)]);
      const news = heard;
      heard = {};
      return news;
    },
  };
}
