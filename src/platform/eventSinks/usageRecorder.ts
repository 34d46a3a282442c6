import { createSink } from './recorder';

const record = createSink('usageRecorder');

export interface UsagePage {
  start: () => void;
}

export const identify = (userId: string) => record('identify', { userId });

/** A screen as the recording shows it, from `start` until another page starts. */
export const createPage = (name: string): UsagePage => ({ start: () => record('page', { name }) });
