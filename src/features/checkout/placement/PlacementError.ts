/** Why a cart has not become an order. Without a `text` of its own, the customer reads that it couldn't be processed. */
export class PlacementError extends Error {
  constructor(
    readonly text: string | undefined,
    /** "504": the order may exist all the same. */
    readonly code = '',
    override readonly cause?: unknown,
  ) {
    super(text);
  }
}
