/*
 * Gathers the loggers of all groups into the single events object, reached by group and then by
 * logger. Custom events sit directly on that object, beside the groups.
 */
import { event, type EventParams } from '../core/event';
import { auth, help, other, settings, social, user } from './account';
import { coupon, credit, loyalty } from './benefits';
import { shoppingCart } from './cart';
import { banner, category } from './categories';
import { billing, checkout, payment, purchase } from './checkout';
import { fulfillment, order } from './orders';
import { booking, geo, shipping, store, vendor, workflow } from './places';
import { product } from './products';

/** For what the catalogue has no event of its own: the name reaches every back end as it is. */
function logCustomEvent(name: string, params: EventParams = {}): void {
  // The logger is built on each call because the name is known only then. The tessalEvent field
  // marks the event as custom, spelled in the naming style of each back end.
  const log = event(name, [name, name, name], {
    firebase: { added: { tessalEvent: 'custom_event' } },
    facebook: { added: { tessalEvent: 'CustomEvent' } },
    segment: { added: { tessalEvent: 'Custom Event' } },
  });
  log(params);
}

/**
 * The shorthand keys are the public group names, so renaming an imported group also changes the
 * path callers use.
 */
export const events = {
  auth,
  banner,
  billing,
  booking,
  category,
  checkout,
  coupon,
  credit,
  fulfillment,
  geo,
  help,
  logCustomEvent,
  loyalty,
  order,
  other,
  payment,
  product,
  purchase,
  settings,
  shipping,
  shoppingCart,
  social,
  store,
  user,
  vendor,
  workflow,
};
