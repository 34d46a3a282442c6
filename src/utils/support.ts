import Toast from 'react-native-toast-message';

import { callPhone } from '@/platform/links';

import { notify } from './notify';
import { defaultFunction } from './records';

/** Opens the dialler with the brand's customer service. */
export function callSupport(phone: string | undefined): void {
  if (phone) {
    // A device without a dialler is no fault of ours.
    callPhone(phone).catch(defaultFunction);
    return;
  }
  const error = new Error('Contact phone needs to be defined');
  notify(error, 'Call support', 'Common utils');
  Toast.show({ type: 'error', text1: error.message });
}
