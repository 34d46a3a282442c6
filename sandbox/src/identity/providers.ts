export type ProviderId = 'google.com' | 'facebook.com' | 'apple.com';

/** Somebody who has an account with Google, Facebook or Apple. */
export interface ProviderPerson {
  providerId: ProviderId;
  email: string;
  givenName: string;
  familyName: string;
}

interface Provider {
  name: string;
  /** What the provider tells about a person, in its own words. */
  describe: (person: ProviderPerson & { name: string }) => Record<string, string>;
}

export const providers: Record<ProviderId, Provider> = {
  'google.com': {
    name: 'Google',
    describe: ({ givenName, familyName, name, email }) => ({
      given_name: givenName,
      family_name: familyName,
      name,
      email,
    }),
  },
  'facebook.com': {
    name: 'Facebook',
    describe: ({ givenName, familyName, name, email }) => ({
      first_name: givenName,
      last_name: familyName,
      name,
      email,
    }),
  },
  // Apple tells the name to the app alone, never to the identity service.
  'apple.com': { name: 'Apple', describe: ({ email }) => ({ email }) },
};

export const isProviderId = (text: string): text is ProviderId => Object.hasOwn(providers, text);

export const describePerson = (person: ProviderPerson): Record<string, string> =>
  providers[person.providerId].describe({
    ...person,
    name: `${person.givenName} ${person.familyName}`.trim(),
  });

export const readyMadePeople = [
  { givenName: 'Lucía', familyName: 'Andrade', email: 'lucia.andrade@example.com' },
  { givenName: 'Mateo', familyName: 'Rojas', email: 'mateo.rojas@example.com' },
  { givenName: 'Camila', familyName: 'Torres', email: 'camila.torres@example.com' },
];
