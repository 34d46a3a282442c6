export type ProviderId = 'google.com' | 'facebook.com' | 'apple.com';

/** Somebody who has an account with Google, Facebook or Apple. */
export interface ProviderPerson {
  providerId: ProviderId;
  email: string;
  givenName: string;
  familyName: string;
  /** Some keep their address to themselves: neither the app nor the identity service learns it. */
  hidesEmail?: boolean;
}

export const getSharedEmail = ({ email, hidesEmail }: ProviderPerson) => (hidesEmail ? undefined : email);

type ProviderProfile = Record<string, string | undefined>;

interface Provider {
  name: string;
  /** What the provider tells about a person, in its own words. */
  describe: (person: Omit<ProviderPerson, 'email'> & { name: string; email?: string }) => ProviderProfile;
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

export const describePerson = (person: ProviderPerson): ProviderProfile =>
  providers[person.providerId].describe({
    ...person,
    email: getSharedEmail(person),
    name: `${person.givenName} ${person.familyName}`.trim(),
  });

type Person = Omit<ProviderPerson, 'providerId'>;

const people: Person[] = [
  { givenName: 'Lucía', familyName: 'Andrade', email: 'lucia.andrade@example.com' },
  { givenName: 'Mateo', familyName: 'Rojas', email: 'mateo.rojas@example.com' },
  { givenName: 'Camila', familyName: 'Torres', email: 'camila.torres@example.com' },
  { givenName: 'Sofía', familyName: 'Vera', email: 'sofia.vera@example.com', hidesEmail: true },
];

/** Who has an account with a provider. Only Facebook lets people keep their address. */
export const getReadyMadePeople = (providerId: ProviderId): Person[] =>
  people.filter(({ hidesEmail }) => !hidesEmail || providerId === 'facebook.com');
