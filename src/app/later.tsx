import { type ComponentProps, type ComponentType, createElement, useDeferredValue, useEffect } from 'react';

import { type laterPieces, type laterScreens } from './laterParts';
import { MissingFile } from './MissingFile';
import { createFile } from './readFile';

const { useFile, read, tryOnce } = createFile(() => import('./laterParts'));

/** By then the first screen is at rest. */
const restTime = 1500;

/** Reads ahead, so that whatever is opened later is there at once, with or without a network. */
export function useReadAhead(): void {
  useEffect(() => {
    const timer = setTimeout(read, restTime);
    return () => clearTimeout(timer);
  }, []);
}

/** What the first screen does without. */
export function useLaterParts(isWanted = true) {
  useEffect(() => {
    if (isWanted) void read();
  }, [isWanted]);
  return useFile();
}

type LaterScreen = keyof typeof laterScreens;

/**
 * A screen that costs the start nothing. It answers a tap with its header alone, and is drawn after that. One without a
 * header opens whole: nothing else would be there to see. So does a bank's page, for its payment ends when it is left.
 */
export const later = (name: LaterScreen, opensWith: 'header' | 'everything' = 'header'): ComponentType =>
  function Screen() {
    const { content, hasFailed } = useLaterParts();
    const isOpen = useDeferredValue(true, opensWith === 'everything');
    if (!content) return <MissingFile hasFailed={hasFailed} onRetry={() => void tryOnce()} />;
    if (!isOpen) return null;
    const { LaterHosts, laterScreens } = content;
    return <LaterHosts>{createElement(laterScreens[name]())}</LaterHosts>;
  };

type PropsOf<Name extends keyof typeof laterPieces> = ComponentProps<ReturnType<(typeof laterPieces)[Name]>> &
  object;

/** The same for what lies over all screens. What isn't urgent comes when the file has been read for something else. */
export const laterPiece = <Name extends keyof typeof laterPieces>(name: Name, isUrgent = true) =>
  function Piece(props: PropsOf<Name>) {
    const { content } = useLaterParts(isUrgent);
    return content ? createElement(content.laterPieces[name]() as ComponentType<object>, props) : null;
  };
