import { forbidden, unauthorized } from '../apiError';
import { type Caller } from '../tokens';

export type Action = 'read' | 'write';

/** What a customer may do with the documents and live values that stand under their own uid. */
const rightsOfOwner = new Map<string, Action[]>([
  ['shoppingCartByUser', ['read', 'write']],
  ['anonymousShoppingCartByUser', ['read', 'write']],
  // Benefits are worth money: the back end hands them out, the customer only looks.
  ['benefitsWalletByUser', ['read']],
  ['ordersByUser', ['read']],
]);

export function isAllowed(caller: Caller | undefined, action: Action, path: string): boolean {
  const [collection = '', owner] = path.split('/');
  if (collection === 'appParameters') return action === 'read';
  // Only the push service and the phone itself know the id of an installation.
  if (collection === 'pushes') return action === 'read' && Boolean(owner);
  return (
    caller !== undefined && owner === caller.uid && rightsOfOwner.get(collection)?.includes(action) === true
  );
}

export function requireAccess(caller: Caller | undefined, action: Action, path: string): void {
  if (isAllowed(caller, action, path)) return;
  throw caller ? forbidden(`No access to ${path}`) : unauthorized();
}
