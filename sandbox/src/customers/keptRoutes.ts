/*
 * Gives addresses and billing data the same four routes through one generic function. Each kind
 * hands over a path, its records, the field names it lets through and the rules for them. A
 * request first passes requireCustomer, whose uid decides whose records are read or written.
 * Bodies are then cut down by pick and checked by requireRightFields, which throws before anything
 * is stored.
 */
import { type Address, type BillingData, type CountryRef } from '@crunvo/records';

import { notFound } from '../apiError';
import { isEmail } from '../identity/identities';
import { type Sandbox } from '../server';
import { findCountry, requireCountry, requireCustomer } from './callers';
import {
  addressFields,
  billingFields,
  documentRule,
  type FieldRule,
  isNationalNumber,
  isNumberWithin,
  isText,
  pick,
  requireRightFields,
} from './fields';
import { type Kept, type KeptRecords } from './KeptRecords';

interface KeptKind<Item extends Kept> {
  path: string;
  records: KeptRecords<Item>;
  /** What customers may fill in. */
  names: readonly (keyof Item & string)[];
  /**
   * Holds no rule for the country: adding joins countryRule to these, and a change takes the
   * country from the stored record.
   */
  rules: Record<string, FieldRule>;
}

/** Lists, adds, changes and removes what customers keep of one kind. */
function addKeptRoutes<Item extends Kept>(
  sandbox: Sandbox,
  { path, records, names, rules }: KeptKind<Item>,
): void {
  const { http } = sandbox;

  http.get<{ Querystring: { countryId?: string } }>(path, async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    return { data: records.list(uid, requireCountry(request.query.countryId).id) };
  });

  http.post(path, async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    const details = pick<Item>(request.body, names);
    requireRightFields(details, { ...rules, country: countryRule });
    return records.add(uid, details as Item);
  });

  /** Changes the given members; the country stays. */
  http.put<{ Params: { id: string } }>(`${path}/:id`, async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    const item = requireItem(uid, request.params.id);
    // The country has to come after the picked members. It is among the names, so a body may carry
    // one, and this order overwrites it with the stored value.
    const changes = { ...pick<Item>(request.body, names), country: item.country };
    // The rules judge the merged record, so {"nickname": "Casa"} alone passes on the stored
    // mainStreet and position. A null is not dropped by pick, though, so {"mainStreet": null}
    // replaces the stored text and is refused.
    requireRightFields({ ...item, ...changes }, rules);
    return records.change(uid, item, changes);
  });

  http.delete<{ Params: { id: string } }>(`${path}/:id`, async (request) => {
    const { uid } = await requireCustomer(sandbox, request);
    // requireItem runs before remove, so an id that finds nothing is answered with an error and
    // not with the empty object.
    records.remove(uid, requireItem(uid, request.params.id));
    return {};
  });

  function requireItem(uid: string, id: string): Item {
    const item = records.get(uid, Number(id));
    if (item) return item;
    throw notFound(`There is no record ${id}`);
  }
}

const countryRule: FieldRule = {
  // A missing or null country reads as an undefined id here and does not throw, so the customer
  // can get the message at the field.
  isRight: (country) => findCountry((country as Partial<CountryRef> | undefined)?.id) !== undefined,
  message: 'Elige un país',
};

export function addAddressRoutes(sandbox: Sandbox): void {
  addKeptRoutes<Address>(sandbox, {
    path: '/api/z-ave/shipping-address',
    records: sandbox.customers.addresses,
    names: addressFields,
    rules: {
      mainStreet: { isRight: isText, message: 'Ingresa una dirección' },
      nickname: { isRight: isText, message: 'Ponle un nombre a la dirección' },
      lat: { isRight: isNumberWithin(90), message: 'Ubica la dirección en el mapa' },
      lng: { isRight: isNumberWithin(180), message: 'Ubica la dirección en el mapa' },
    },
  });
}

export function addBillingRoutes(sandbox: Sandbox): void {
  addKeptRoutes<BillingData>(sandbox, {
    path: '/api/z-ave/billing-data',
    records: sandbox.customers.billingData,
    names: billingFields,
    rules: {
      name: { isRight: isText, message: 'Ingresa un nombre' },
      email: {
        // The check for text comes first because the value may be of any type, and isEmail is
        // reached only with a string that is not blank.
        isRight: (value) => isText(value) && isEmail(value),
        message: 'Ingresa un correo válido',
      },
      phone: { isRight: isNationalNumber, message: 'Ingresa un teléfono válido' },
      documentType: { isRight: isText, message: 'Elige un tipo de documento' },
      document: documentRule,
    },
  });
}
