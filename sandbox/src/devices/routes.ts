import { type CountryCode, type DeviceRegistration, type Settings, type TopicMove } from '@crunvo/records';
import { type FastifyRequest } from 'fastify';

import { ApiError, forbidden } from '../apiError';
import { markets } from '../commerce/countries';
import { requireCountry, requireCustomer } from '../customers/callers';
import { type Sandbox } from '../server';

const devicePath = '/api/userDevices';
const allTopic = 'CRUNVO';

type Body = { Body?: Partial<DeviceRegistration> };

const topicOf = (code: CountryCode) => `${allTopic}_${code}`;

const findCountryOf = (topic: string) =>
  Object.values(markets).find(({ country }) => topicOf(country.code) === topic)?.country;

const readSettings = ({ emailNotifications, pushNotifications }: Partial<Settings> = {}): Settings => ({
  emailNotifications: emailNotifications === true,
  pushNotifications: pushNotifications === true,
});

/** The token says who asks; a header or body that names somebody else is a mistake of the app. */
function requireSameUid(request: FastifyRequest, uid: string): void {
  const body = request.body as Partial<DeviceRegistration> | undefined;
  for (const named of [request.headers.uid, body?.uid])
    if (named !== undefined && named !== uid) throw forbidden('The uid is not that of the token');
}

/** Which messages customers want, and the notices that wait for them. */
export function addDeviceRoutes(sandbox: Sandbox): void {
  const { http, devices, inbox, tokens } = sandbox;

  const requireOwner = async (request: FastifyRequest) => {
    const { uid } = await requireCustomer(sandbox, request);
    requireSameUid(request, uid);
    return uid;
  };

  /** What a body says, on top of what is known. Without a token, the phone stays the one it was. */
  const keep = (uid: string, body: Partial<DeviceRegistration> = {}) => {
    const known = devices.get(uid);
    const country = requireCountry(body.country_id ?? known?.country_id);
    return devices.keep({
      uid,
      country_id: country.id,
      topic: topicOf(country.code),
      settings: body.settings ? readSettings(body.settings) : (known?.settings ?? readSettings()),
      device_token: body.device_token ?? known?.device_token ?? null,
    });
  };

  http.get(devicePath, async (request) => {
    const record = devices.get(await requireOwner(request));
    return record
      ? { data: record, message: 'OK' }
      : { data: null, message: 'No existen instance token asociados a ese uid' };
  });

  /** Makes a phone known. What its owner has chosen before stays chosen. */
  http.post<Body>(devicePath, async (request) => {
    const uid = await requireOwner(request);
    const known = devices.get(uid);
    if (known?.device_token && known.device_token === request.body?.device_token) {
      const value = 'Ya existe un device token asociado a ese account';
      throw new ApiError(422, { code: '422', message: value, warning: [{ field: 'device_token', value }] });
    }
    const settings = known?.settings ?? request.body?.settings;
    return { data: keep(uid, { ...request.body, settings }), message: 'OK' };
  });

  http.put<Body>(devicePath, async (request) => {
    const uid = await requireOwner(request);
    return { data: keep(uid, request.body), message: 'OK' };
  });

  /** Whoever has no record, such as everybody anonymous, has nothing to move. */
  http.put<{ Body?: Partial<TopicMove> }>(`${devicePath}/handleSubscription`, async (request) => {
    const { uid } = await tokens.requireCaller(request);
    requireSameUid(request, uid);
    const { toTopic = '' } = request.body ?? {};
    const country = findCountryOf(toTopic);
    if (!country && toTopic !== allTopic) throw new ApiError(400, { message: 'Unknown topic' });
    const record = devices.get(uid);
    if (record)
      devices.keep({ ...record, topic: toTopic, country_id: country ? country.id : record.country_id });
    return { data: record ?? null, message: 'OK' };
  });

  /** Type 1 are the notices about orders; there are no others. */
  http.get<{ Params: { type: string; countryId: string; size: string } }>(
    '/api/notifications/notificationType/:type/country/:countryId/size/:size',
    async (request) => {
      const uid = await requireOwner(request);
      const { type, countryId, size } = request.params;
      const { id } = requireCountry(countryId);
      return { data: { itemsPagination: type === '1' ? inbox.list(uid, id, Number(size) || 0) : [] } };
    },
  );

  http.put<{ Body?: { notifications?: number[] } }>('/api/notifications/read', async (request) => {
    const uid = await requireOwner(request);
    return inbox.markRead(uid, request.body?.notifications ?? []);
  });

  /** Asked by the app as it registers: gives back the id that it has, or a new one. */
  http.post<{ Body?: { id?: string } }>('/push/installations', async ({ body }) =>
    devices.pushService.register(body?.id),
  );

  /** The id is known to its installation alone. */
  http.delete<{ Params: { id: string } }>('/push/installations/:id', async ({ params }, reply) => {
    devices.pushService.forget(params.id);
    return reply.code(204).send();
  });
}
