/*
 * Adds control routes that push to a topic, send one customer a notice and renew a push token, and
 * a "Phones" section whose buttons call those same routes. Routes for a single phone begin with
 * requireDevice, so a uid without a record ends in a 404. The section is built from the device
 * records each time its callback runs.
 */
import { type DeviceRegistration, type PushMessage } from '@crunvo/records';

import { ApiError } from '../apiError';
import { type ControlRow } from '../control/sections';
import { type Sandbox } from '../server';
import { type Notice } from './Inbox';
import { notifyCustomer } from './notifyCustomer';

/** What people and tests can send to phones. */
export function addDeviceControl(sandbox: Sandbox): void {
  const { http, devices, identities, controlSections } = sandbox;

  const requireDevice = (uid: string): DeviceRegistration => {
    const record = devices.get(uid);
    if (!record) throw new ApiError(404, { message: 'No such device' });
    return record;
  };

  /** Sends a push to everybody who follows a topic: {"topic": "CRUNVO_EC", "text": "...", "data": {...}}. */
  http.post<{ Body: { topic: string } & PushMessage }>('/control/pushes', async ({ body }, reply) => {
    const { topic, text, data } = body;
    // Followers who want no pushes or have no token are passed over, and a topic without followers
    // is answered with 204 as well.
    devices.pushToTopic(topic, { text, data });
    return reply.code(204).send();
  });

  /** Puts a notice into a customer's inbox and pushes it to their phone: {"title": "...", "description": "..."}. */
  http.post<{ Params: { uid: string }; Body: Notice }>(
    '/control/devices/:uid/notices',
    async ({ params, body }, reply) => {
      // The country comes from the device record, so the notice belongs to the country that the
      // phone is registered for now.
      const { uid, country_id } = requireDevice(params.uid);
      notifyCustomer(sandbox, uid, country_id, body);
      return reply.code(204).send();
    },
  );

  /** Gives a phone a new push token. */
  http.post<{ Params: { uid: string } }>('/control/devices/:uid/renewal', async ({ params }, reply) => {
    // Only the installation gets the new token; the device record keeps the old one. Until the
    // phone registers the new token, a push to this customer lands in the outbox but finds no
    // installation.
    devices.pushService.renew(requireDevice(params.uid).device_token ?? '');
    return reply.code(204).send();
  });

  const describeTopic = (topic: string): ControlRow => ({
    name: topic,
    state: `Followed by ${devices.all.filter((record) => record.topic === topic).length}`,
    buttons: [
      {
        label: 'Send a push',
        method: 'POST',
        path: '/control/pushes',
        body: { topic, text: 'Hoy el combo familiar viene con papas grandes' },
      },
    ],
  });

  const describeDevice = ({ uid, settings }: DeviceRegistration): ControlRow => ({
    name: identities.get(uid)?.email ?? uid,
    state: settings.pushNotifications ? 'Wants pushes' : 'Wants no pushes',
    buttons: [
      {
        label: 'Send a notice',
        method: 'POST',
        path: `/control/devices/${uid}/notices`,
        body: { title: 'Tu pedido está en camino', description: 'Llega en unos 20 minutos' },
      },
      { label: 'Renew push token', method: 'POST', path: `/control/devices/${uid}/renewal` },
    ],
  });

  // The Set gives each topic one row however many follow it. A topic that no record names has no
  // row.
  controlSections.add('Phones', () => [
    ...[...new Set(devices.all.map(({ topic }) => topic))].map(describeTopic),
    ...devices.all.map(describeDevice),
  ]);
}
