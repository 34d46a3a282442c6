/** Sends a form as the page of a bank does when the customer presses one of its buttons. */
export const pressOnPage = (page: string | undefined, fields: Record<string, string>): Promise<Response> =>
  fetch(String(page), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams(fields).toString(),
  });
