/*
 * Takes the code that the bank has sent and confirms the payment with it as soon as the last digit
 * is typed; there is no button for it. OtpForm draws the state that useCode keeps, and the boxes,
 * the countdown and the link for a new code all report back to that hook. Confirming and asking
 * for a new code share one runner, and while either is under way the boxes are disabled and the
 * countdown is gone. A wrong or expired code leaves the boxes open for another try.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  logBrazeOtpAcceptedUtility,
  logBrazeOtpLoginLoadedUtility,
  logBrazeOtpRejectedUtility,
  logOtpAcceptedUtility,
  logOtpLoginLoadedUtility,
  logOtpRejectedUtility,
} from '@/analytics';
import { CodeBoxes, codeLength, CodeResult } from '@/components/global/CodeBoxes';
import { CustomModal } from '@/components/global/CustomModal';
import { HeaderScreen } from '@/components/global/HeaderScreen';
import { TextLink } from '@/components/global/TextLink';
import { useCountdown } from '@/components/global/useCountdown';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getFailureText } from '@/utils/failures';
import { notify } from '@/utils/notify';

interface OtpDunaValidatorModalProps {
  visible: boolean;
  /** The customer gives the payment up. */
  onDismiss: () => void;
  /** Ends when the code was right; fails with what the customer reads. */
  confirmPayment: (otp: string) => Promise<void>;
  /** Has the bank send another code. */
  verifyIncompleteOrders: () => Promise<void>;
}

/** How long a code counts, in minutes. */
const codeLives = 5;

/**
 * OtpForm takes this away while a request runs and mounts it again afterwards, so the time starts
 * anew at five minutes after a new code, and also after a refused one.
 */
function DunaCountDown({ onFinally }: { onFinally: () => void }) {
  const { timeRemaining } = useCountdown({ durationInput: codeLives, unit: 'minutes', onFinally });
  return (
    <Text style={styles.time} {...recordable}>
      {timeRemaining}
    </Text>
  );
}

/** The code as it is typed, and what has become of it. */
function useCode({
  confirmPayment,
  verifyIncompleteOrders,
}: Pick<OtpDunaValidatorModalProps, 'confirmPayment' | 'verifyIncompleteOrders'>) {
  const [code, setCode] = useState('');
  // Undefined means that there is no answer yet, or none any more since the customer typed on.
  // True closes the boxes for good; false goes with errorMessage.
  const [isCorrect, setIsCorrect] = useState<boolean>();
  const [errorMessage, setErrorMessage] = useState('');
  // One runner for both jobs, as a new code must not be asked for while the old one is being
  // confirmed.
  const { running, run } = useOneAtATime<'confirmation' | 'newCode'>();

  // Used for a refused code and for an expired one, so both are logged as rejected.
  const reject = (message: string) => {
    setErrorMessage(message);
    setIsCorrect(false);
    logOtpRejectedUtility();
    logBrazeOtpRejectedUtility();
  };
  // Failures of confirmPayment end here as a message on the screen. That is why onChange can start
  // this without waiting for it or catching anything.
  const confirm = async (otp: string) => {
    try {
      await confirmPayment(otp);
      setIsCorrect(true);
      logOtpAcceptedUtility();
      logBrazeOtpAcceptedUtility();
    } catch (error) {
      notify(error, 'OTP Duna handler', 'OtpDunaInputCode');
      reject(getFailureText(error, 'errors.commonError'));
    }
  };
  return {
    code,
    isCorrect,
    errorMessage,
    isLoading: running !== undefined,
    // Any change takes the last answer away, also one that makes the code shorter. The text of the
    // error stays in its state, but it no longer counts once isCorrect is undefined.
    onChange: (typed: string) => {
      setCode(typed);
      setIsCorrect(undefined);
      // The typed text is passed on directly, because the code in the state is still that of the
      // last render. With six boxes, "12345" sends nothing and "123456" is sent at once.
      if (typed.length === codeLength) void run('confirmation', () => confirm(typed));
    },
    onFinishCountDown: () => reject(t('verifyPhone.expires')),
    onResendCode: () => {
      // The link itself is never disabled, so the check is made here: no new code during a
      // request, nor after the right one.
      if (running || isCorrect) return;
      // The old digits go before the request starts, so the boxes are empty when they open again.
      setCode('');
      setIsCorrect(undefined);
      void run('newCode', verifyIncompleteOrders);
    },
  };
}

function OtpForm({ onDismiss, ...actions }: Omit<OtpDunaValidatorModalProps, 'visible'>) {
  const { top } = useSafeAreaInsets();
  const { code, isCorrect, errorMessage, isLoading, onChange, onFinishCountDown, onResendCode } =
    useCode(actions);
  // Without dependencies this logs once for each time the form is mounted, not with every digit.
  useEffect(() => {
    logOtpLoginLoadedUtility();
    logBrazeOtpLoginLoadedUtility();
  }, []);

  // The margin keeps the page below the status bar, and the dark backdrop shows above its round
  // corners.
  return (
    <View style={[styles.page, { marginTop: top }]}>
      <HeaderScreen isModal primaryTitle={t('verifyPhone.titleDuna')} onPressLeftButton={onDismiss} />
      <Text style={styles.text} {...recordable}>
        {`${t('verifyPhone.sendCode')}${t('verifyPhone.sendEmail')} ${t('verifyPhone.additionalInfo')}`}
      </Text>
      <CodeBoxes
        label={t('verifyPhone.titleDuna')}
        code={code}
        onChange={onChange}
        disabled={isLoading || isCorrect}
      />
      <CodeResult isLoading={isLoading} isCorrect={isCorrect} errorMessage={errorMessage} />
      {!isLoading && !isCorrect && <DunaCountDown onFinally={onFinishCountDown} />}
      <Text style={styles.text} {...recordable}>
        {`${t('verifyPhone.notReceiveCode')} `}
        <TextLink style={styles.link} onPress={onResendCode}>
          {t('verifyPhone.resend')}
        </TextLink>
      </Text>
    </View>
  );
}

/** The bank pays when the customer types the code that it has sent. */
export const OtpDunaValidatorModal = ({ visible, ...form }: OtpDunaValidatorModalProps) => (
  <CustomModal visible={visible} name={t('verifyPhone.titleDuna')} customStyles={styles.backdrop}>
    <OtpForm {...form} />
  </CustomModal>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: $palette.black1 },
  page: {
    flex: 1,
    gap: $space.l,
    paddingTop: $space.l,
    paddingHorizontal: $space.edge,
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
  },
  text: { ...$type.body, textAlign: 'center', color: $palette.gray9 },
  time: { ...$type.subheading, textAlign: 'center', color: $palette.textBlack },
  link: { ...$type.label, color: $palette.textBlack },
});
