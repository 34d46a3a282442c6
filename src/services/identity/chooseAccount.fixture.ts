import { openPage } from '@/platform/socialSignIn/openPage';

/**
 * What the customer does on the provider's page: chooses an account by its e-mail, or "none". The test file has
 * `jest.mock('@/platform/socialSignIn/openPage')`.
 */
export function chooseAccount(choice: string): void {
  jest.mocked(openPage).mockImplementation(async (getAddress) => {
    const returnTo = 'crunvo://launch/googleusercontent';
    const address = new URL(getAddress(returnTo));
    const provider = address.searchParams.get('provider') ?? '';
    const reply = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: String(new URLSearchParams({ provider, returnTo, choice })),
      redirect: 'manual',
    });
    return Object.fromEntries(new URL(reply.headers.get('location') ?? '').searchParams);
  });
}
