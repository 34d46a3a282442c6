import { type CountryCode, type PrivacyPolicy } from '@crunvo/records';

import { type Sandbox } from '../server';
import { requireCountry } from './callers';

const laws: Record<CountryCode, string> = {
  EC: 'la Ley Orgánica de Protección de Datos Personales',
  CO: 'la Ley 1581 de 2012',
  CL: 'la Ley 19.628',
  AR: 'la Ley 25.326',
  VE: 'el artículo 28 de la Constitución',
};

const policiesOf = (code: CountryCode): PrivacyPolicy[] => [
  {
    id: 1,
    name: 'Data processing',
    description: `Acepto que Crunvo trate mis datos personales para atender mis pedidos, según ${laws[code]}.`,
  },
  {
    // The app knows this one by its name and its id: it also switches notifications.
    id: 2,
    name: 'Subscription',
    description: 'Quiero recibir promociones y novedades por correo y notificaciones.',
  },
  {
    id: 3,
    name: 'Personal offers',
    description: 'Acepto que Crunvo use mi historial de compras para mostrarme ofertas a mi medida.',
  },
];

/** The policies in force, to be accepted one by one. */
export function addPrivacyPolicies({ http, tokens }: Sandbox): void {
  http.get<{ Querystring: { countryId?: string } }>('/api/v2/users/privacy-policies', async (request) => {
    await tokens.requireCaller(request);
    return policiesOf(requireCountry(request.query.countryId).code);
  });
}
