/*
 * Drives phone verification: a code goes to the number from the route, the customer types it back,
 * and the phone is linked to the account before the profile is told. Progress is one state that
 * each step replaces whole, so a field left out is cleared. Two refs stand beside it: the count of
 * sendings, and the id that a typed code is checked against. Leaving is held until the profile has
 * taken the verification, or until the signed-in uid is no longer the first one.
 */
import { type Phone } from '@crunvo/records';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import Toast from 'react-native-toast-message';

import { codeLength } from '@/components/global/CodeBoxes';
import { useHeldRemoval } from '@/navigation/useHeldRemoval';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAuth } from '@/services/identity/useAuth';
import { usePutUser } from '@/services/users/hooks';
import { useAuthStore } from '@/stores/useAuthStore';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

/** As it is dialled from anywhere. Profiles come with gaps: a number without a code is an Ecuadorian one. */
const getFullNumber = ({ countryCode, number }: Partial<Phone> = {}) =>
  number && `${countryCode ?? '+593'}${number}`;

/** What runs, and what became of the last code. */
interface Progress {
  running?: 'sending' | 'checking';
  /**
   * Undefined while nothing has been judged. It is false after a refused code and also after a
   * failed profile write; isLinked tells the two apart.
   */
  isCorrect?: boolean;
  errorMessage?: string;
  /** The number is theirs; only their profile doesn't say so yet. No other code is needed. */
  isLinked?: boolean;
}

/** Sends a code to the customer's phone and takes it back. Before that, nobody leaves but by signing out. */
export function useVerifyPhone() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { phone, name, lastname, requestOtpCode = false } = useRouteParams('VerifyPhone');
  const { verifyPhoneNumber, linkPhoneAccount } = useAuth();
  const { mutateAsync: putUser } = usePutUser();
  const { id: countryId } = useCountriesStore(orDefaultCountry);
  const uid = useAuthStore((state) => state.uid);
  // The state has no setter, so it keeps the uid of the first render, and isGone below can compare
  // against it.
  const [firstUid] = useState(uid);

  const [code, setCode] = useState('');
  const [{ running, isCorrect, errorMessage, isLinked = false }, setProgress] = useState<Progress>({});
  const latestRun = useRef(0);
  const verificationId = useRef('');
  const number = getFullNumber(phone);

  const sendCode = async () => {
    // Each sending takes the next number. If run 1 answers after run 2 has begun, it neither
    // stores its id nor ends the "sending" of run 2.
    const run = ++latestRun.current;
    const isLatest = () => run === latestRun.current;
    setCode('');
    setProgress({ running: 'sending' });
    try {
      const sent = await verifyPhoneNumber(number ?? '');
      if (isLatest()) verificationId.current = sent.verificationId;
    } catch (failure) {
      notify(failure, 'Send verification phone code', 'VerifyPhone');
      if (isLatest()) Toast.show({ type: 'error', text1: getFailureText(failure) });
    }
    if (isLatest()) setProgress({});
  };
  const sendFirst = useEffectEvent(sendCode);
  useEffect(() => {
    // Runs again when focus returns or the number changes, so with requestOtpCode set, coming back
    // from UpdatePhone sends a new code. The promise puts the state changes of sendCode after the
    // effect itself.
    if (isFocused && requestOtpCode) void Promise.resolve().then(() => sendFirst());
  }, [isFocused, requestOtpCode, number]);

  const noteInProfile = async () => {
    // isLinked is kept through the write and its failure, so tryAgain repeats only this step and
    // doesn't link a second time.
    setProgress({ running: 'checking', isLinked: true });
    try {
      await putUser({ name, lastname, country: { id: countryId }, phoneVerification: true, active: true });
      setProgress({ isCorrect: true });
    } catch (failure) {
      const errorMessage = getFailureText(failure, 'errors.user.onUpdate');
      setProgress({ isCorrect: false, errorMessage, isLinked: true });
    }
  };
  const checkCode = async (typed: string) => {
    setProgress({ running: 'checking' });
    try {
      await linkPhoneAccount(verificationId.current, typed);
    } catch (failure) {
      const errorMessage = getFailureText(failure, 'otpConfirmation.codeIncorrect');
      // Returning here keeps phoneVerification out of the profile when the phone wasn't linked.
      return setProgress({ isCorrect: false, errorMessage });
    }
    await noteInProfile();
  };

  const isGone = uid !== firstUid;
  // The argument is already false in the render whose effect calls leave.
  const leaveAsWanted = useHeldRemoval(!isCorrect && !isGone);
  const leave = useEffectEvent(() => {
    if (isGone) leaveAsWanted();
    else navigation.reset({ index: 0, routes: [{ name: 'TabNavigator' }] });
  });
  useEffect(() => {
    if (isCorrect || isGone) leave();
  }, [isCorrect, isGone]);

  return {
    code,
    running,
    isCorrect,
    errorMessage,
    isLinked,
    changeCode: (typed: string) => {
      setCode(typed);
      // Reaching the full length starts the check; any other length clears the last error.
      if (typed.length === codeLength) void checkCode(typed);
      else setProgress({});
    },
    sendCode: () => void sendCode(),
    tryAgain: () => void noteInProfile(),
    changeNumber: () => navigation.navigate('UpdatePhone', { phone, name, lastname }),
  };
}
