import { type Sandbox } from '../../server';

/** Lets people and tests play the till of a restaurant. */
export function addTill({ http, coupons }: Sandbox): void {
  /** Says to the content of a QR code, {"token": "…"}, what a till would: {"answer": "good" | "expired" | "unknown"}. */
  http.post<{ Body: { token: string } }>('/control/till', async ({ body }) => ({
    answer: await coupons.checkAtTill(body.token),
  }));
}
