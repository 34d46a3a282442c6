const handlers: (() => boolean)[] = [];
const screens = { steps: 0, goBack: () => {} };

/** The browser's history holds an entry for each step back that the app has: that makes Back ours to answer. */
const readSteps = () => (window.history.state as { steps?: number } | null)?.steps;

/** How many entries before this one are the app's at most; older browsers don't tell. */
const getEntriesBehind = () => window.navigation?.currentEntry?.index ?? Infinity;

// A reload in the moment in which something opens finds its step noted on the entry before. Going back from there would
// leave the app.
let steps = Math.min(readSteps() ?? 0, getEntriesBehind());
let isReturning = false;
let isWaiting = false;

const markEntry = () => window.history.replaceState({ steps }, '');
markEntry();

function matchHistory(): void {
  isWaiting = false;
  if (isReturning) return;
  const before = steps;
  steps = handlers.length + screens.steps;
  isReturning = steps < before;
  if (isReturning) window.history.go(steps - before);
  for (let step = before + 1; step <= steps; step += 1) window.history.pushState({ steps: step }, '');
}

/** One thing often closes while the next one opens: together they change nothing. */
function matchHistorySoon(): void {
  if (isWaiting) return;
  isWaiting = true;
  setTimeout(matchHistory);
}

function answerBack(): void {
  const isAnswered = [...handlers].reverse().some((handle) => handle());
  if (!isAnswered) screens.goBack();
}

window.addEventListener('popstate', () => {
  const current = readSteps();
  if (current === undefined) {
    // A link has opened here, on an entry of its own.
    steps += 1;
    markEntry();
    return matchHistorySoon();
  }
  const isPressed = !isReturning && current < steps;
  isReturning = false;
  steps = current;
  if (isPressed) answerBack();
  matchHistorySoon();
});

export function onBackButton(handle: () => boolean): () => void {
  handlers.push(handle);
  matchHistorySoon();
  return () => {
    handlers.splice(handlers.indexOf(handle), 1);
    matchHistorySoon();
  };
}

export function setStepsOfScreens(count: number, goBack: () => void): void {
  Object.assign(screens, { steps: count, goBack });
  matchHistorySoon();
}
