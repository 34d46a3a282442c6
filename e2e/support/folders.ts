/** What the journeys need and leave behind, seen from the root of the project. */
export const journeys = {
  app: 'e2e/.results/app',
  report: 'e2e/.results/report.json',
  failures: 'e2e/.results/failures',
};
