import { type Sandbox } from '../server';
import { addDeviceControl } from './control';
import { addDeviceRoutes } from './routes';

export { Devices } from './Devices';
export { Inbox } from './Inbox';
export { notifyCustomer } from './notifyCustomer';
export { PushService } from './PushService';

/** How the back end reaches its customers when they don't ask. */
export function addDevices(sandbox: Sandbox): void {
  addDeviceRoutes(sandbox);
  addDeviceControl(sandbox);
}
