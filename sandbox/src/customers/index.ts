import { type Sandbox } from '../server';
import { addAccountRoutes } from './accountRoutes';
import { addAddressRoutes, addBillingRoutes } from './keptRoutes';
import { addPrivacyPolicies } from './privacyPolicies';
import { addProfileRoutes } from './profileRoutes';
import { addVendorSettings } from './vendorSettings';

export { Customers } from './Customers';

/** Who the customers are, where they live and to whom their invoices go. */
export function addCustomers(sandbox: Sandbox): void {
  addProfileRoutes(sandbox);
  addAccountRoutes(sandbox);
  addPrivacyPolicies(sandbox);
  addAddressRoutes(sandbox);
  addBillingRoutes(sandbox);
  addVendorSettings(sandbox);
}
