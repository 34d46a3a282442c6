/*
 * Runs the type check, the linters, the unit tests and the browser journeys side by side and boils
 * them down to one exit code. Each step yields an Outcome: `check` makes it from a tool's exit
 * code, while Jest and Playwright leave a JSON file that `takeResults` reads and deletes. A step
 * that throws becomes one failure, so the others still finish. Reports are held back until all
 * steps have ended, and the totals come last.
 */
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';

import { journeys } from '../e2e/support/folders';
import { ensureChromium } from './support/chromium';
import { buildWebApp } from './support/expo';
import { run } from './support/processes';

interface Outcome {
  passed: number;
  failed: number;
  /** What went wrong, for people. */
  report: string;
}

/** A tool that only says yes or no counts as one check. */
async function check(program: string, ...args: string[]): Promise<Outcome> {
  const { isOk, output } = await run(program, args);
  return { passed: Number(isOk), failed: Number(!isOk), report: output };
}

async function checkLint(): Promise<Outcome> {
  // Both run to their end even when one fails, so a single pass shows the complaints of both.
  // Together they count as one check.
  const outcomes = await Promise.all([check('eslint', '.'), check('prettier', '--check', '.')]);
  const failures = outcomes.filter(({ failed }) => failed);
  return {
    passed: Number(!failures.length),
    failed: Number(!!failures.length),
    report: failures.map(({ report }) => report).join('\n'),
  };
}

/** A test runner's own count; without one it broke down before the first test. */
function takeResults<T>(file: string, output: string): T {
  // The tool's own output becomes the error's message, which `toFailure` then turns into the
  // step's report.
  if (!existsSync(file)) throw new Error(output);
  const results = JSON.parse(readFileSync(file, 'utf8')) as T;
  // Left in place, the file could pass for the results of a later run that broke down before
  // writing its own.
  rmSync(file);
  return results;
}

interface JestResults {
  numPassedTests: number;
  numFailedTests: number;
  /** Files that didn't even load. */
  numRuntimeErrorTestSuites: number;
  testResults: { name: string; message: string }[];
}

async function runUnitTests(): Promise<Outcome> {
  // The process id keeps two runs on one machine from reading each other's results.
  const file = join(tmpdir(), `unit-tests-${process.pid}.json`);
  // A test that leaves something running mustn't hold up all others for ever.
  const { isOk, output } = await run('jest', ['--forceExit', '--json', `--outputFile=${file}`]);
  const results = takeResults<JestResults>(file, output);
  // The exit code matters only where the numbers show no failure: 0 failed tests, 0 broken files
  // and a non-zero exit make 1, whereas 2 failed tests and 1 broken file make 3.
  return {
    passed: results.numPassedTests,
    failed: results.numFailedTests + results.numRuntimeErrorTestSuites || Number(!isOk),
    report: results.testResults
      .filter(({ message }) => message)
      .map(({ name, message }) => `${relative('', name)}\n${message}`)
      .join('\n'),
  };
}

interface PlaywrightResults {
  /** A flaky journey arrived at the second attempt. */
  stats: { expected: number; flaky: number; unexpected: number };
}

async function runJourneys(): Promise<Outcome> {
  // Neither waits for the other, but Playwright needs both; if one rejects, the step ends here.
  await Promise.all([ensureChromium(), buildWebApp(journeys.app)]);
  const { isOk, output } = await run('playwright', ['test', '--config', 'e2e']);
  const { stats } = takeResults<PlaywrightResults>(journeys.report, output);
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected || Number(!isOk), report: output };
}

const steps: Record<string, () => Promise<Outcome>> = {
  Types: () => check('tsc', '--noEmit'),
  Lint: checkLint,
  'Unit and component tests': runUnitTests,
  'Customer journeys': runJourneys,
};

/** A step that can't even run is one failure. */
const toFailure = (error: Error): Outcome => ({ passed: 0, failed: 1, report: error.message });

const outcomes = await Promise.all(
  Object.entries(steps).map(async ([name, runStep]) => {
    const start = performance.now();
    // Caught here, because one rejection would make `Promise.all` give up on the outcomes of the
    // other steps.
    const outcome = await runStep().catch(toFailure);
    const seconds = Math.round((performance.now() - start) / 1000);
    // Printed as soon as a step ends, so these lines come in order of speed; the reports below
    // keep the order of `steps`.
    console.log(`${outcome.failed ? '✗' : '✓'} ${name} (${seconds} s)`);
    return { name, ...outcome };
  }),
);

for (const { name, failed, report } of outcomes) {
  if (failed) console.log(`\n━━━ ${name}: ${failed} failed ━━━\n\n${report.trim()}`);
}

const sum = (count: 'passed' | 'failed') => outcomes.reduce((total, outcome) => total + outcome[count], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
// The status is 1 for any number of failures, since POSIX keeps eight bits of it and a count of
// 256 would read as 0.
process.exit(sum('failed') ? 1 : 0);
