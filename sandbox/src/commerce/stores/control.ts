/*
 * Lets an opening state set by hand win over the hours: the PUT route changes it through
 * restaurants.steer, and the control section describes buttons that call that same route. The
 * section's callback reads the list on every run, so its labels follow the last change.
 */
import { ApiError } from '../../apiError';
import { type Sandbox } from '../../server';

/** Lets people and tests open and close restaurants. */
export function addStoreControl({ http, restaurants, controlSections }: Sandbox): void {
  /** Opens or closes a restaurant whatever its hours say: {"isOpen": false}; null gives it back to its hours. */
  http.put<{ Params: { storeId: number }; Body: { isOpen: boolean | null } }>(
    '/control/restaurants/:storeId',
    async ({ params, body }, reply) => {
      const restaurant = restaurants.byId(params.storeId);
      if (!restaurant) throw new ApiError(404, { message: 'No such restaurant' });
      // Null becomes undefined, which removes the entry; false passes ?? unchanged and keeps the
      // restaurant closed.
      restaurants.steer(restaurant.storeId, body.isOpen ?? undefined);
      return reply.code(204).send();
    },
  );

  controlSections.add('Restaurants', () =>
    restaurants.list(undefined).map(({ storeId, storeName, city, isOpen }) => {
      const button = (label: string, value: boolean | null) => ({
        label,
        method: 'PUT' as const,
        path: `/control/restaurants/${storeId}`,
        body: { isOpen: value },
      });
      // isOpen can't tell a state set by hand from the hours, so this is asked separately.
      const isSteered = restaurants.isSteered(storeId);
      return {
        name: `${storeName}, ${city.name} (${storeId})`,
        state: `${isOpen ? 'open' : 'closed'}${isSteered ? ' by hand' : ''}`,
        buttons: [
          button(isOpen ? 'Close' : 'Open', !isOpen),
          ...(isSteered ? [button('Keep its hours', null)] : []),
        ],
      };
    }),
  );
}
