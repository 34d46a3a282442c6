import { type Benefit } from '@crunvo/records';

/** What the wallet has for a service, the newest first. */
export const filterBenefitsByCatalogueId = (
  benefits: Benefit[] | undefined,
  catalogueId: string,
): Benefit[] | null =>
  benefits
    ?.filter(({ channelId }) => !channelId || String(channelId) === catalogueId)
    .sort((one, other) => (other.createdAt ?? '').localeCompare(one.createdAt ?? '')) ?? null;
