import { type User } from '@crunvo/records';
import { useEffect } from 'react';

import { braze, type SubscriptionState } from '@/platform/eventSinks';
import { getCurrentUser, type IdentityUser } from '@/platform/identity';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { safely } from '../safely';
import { executeBrazeEvent } from './gate';

/** From here on Braze counts everything for this customer. */
export const initializeUser = ({ uid, email }: Pick<IdentityUser, 'uid' | 'email'>): void =>
  executeBrazeEvent(() => {
    if (!email) {
      console.warn('Email for braze analytics is undefined');
      return;
    }
    braze.changeUser(uid);
    braze.addToCustomUserAttributeArray('user_type', 'Registered');
    braze.setEmail(email);
    braze.addAlias('email', email);
  });

/**
 * Who signed in while a country without Braze was chosen is still unknown there. Without this, what they do
 * after a change of country would be counted for the customer before them.
 */
export function useIdentifyToBraze(): void {
  const country = useCountriesStore((state) => state.selectedCountry?.code);
  useEffect(() => {
    const user = getCurrentUser();
    if (country && user && !user.isAnonymous) initializeUser(user);
  }, [country]);
}

export const setUserAttributesBraze = ({ birthdate, name, lastname, phone }: User): void =>
  executeBrazeEvent(() => {
    if (birthdate) {
      const [year = NaN, month = NaN, day = NaN] = birthdate.split('-').map(Number);
      braze.setDateOfBirth(year, month, day);
    }
    if (name) braze.setFirstName(name);
    if (lastname) braze.setLastName(lastname);
    if (phone?.number) {
      braze.setPhoneNumber(phone.number);
      braze.addAlias('phone', phone.number);
    }
  });

export const setCustomUserAttributesBraze = (attributes: Record<string, unknown>): void =>
  executeBrazeEvent(() => {
    for (const [key, value] of Object.entries(attributes)) braze.setCustomUserAttribute(key, value);
  });

const toState = (isAccepted: boolean): SubscriptionState => (isAccepted ? 'optedin' : 'unsubscribed');

// A customer's word about messages counts everywhere, whoever they are.
export const setPushNotificationSubscriptionType = safely((isAccepted: boolean) =>
  braze.setPushNotificationSubscriptionType(toState(isAccepted)),
);
export const setEmailNotificationSubscriptionType = safely((isAccepted: boolean) =>
  braze.setEmailNotificationSubscriptionType(toState(isAccepted)),
);

export const unsubscribeUser = (): void =>
  executeBrazeEvent(() => {
    braze.setPushNotificationSubscriptionType('unsubscribed', () =>
      console.log('unsubscribed from push notifications'),
    );
    braze.setEmailNotificationSubscriptionType('unsubscribed', () =>
      console.log('unsubscribed from email notifications'),
    );
  });
