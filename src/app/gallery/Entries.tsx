/*
 * Shows the controls that take input: two forms, the choices and the counters. Each form has its
 * own provider, which its fields reach by their name, so the two forms share no values. The
 * choices hang on one boolean, and the asynchronous counter talks to a pretended order that can
 * refuse. Nothing entered here leaves the page.
 */
import { useEffect, useState } from 'react';
import { FormProvider } from 'react-hook-form';

import { CheckBox } from '@/components/global/CheckBox';
import { Counter } from '@/components/global/Counter';
import { cardFormSchema, userInfoFormSchema, useSchemaForm } from '@/components/global/forms';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { PhoneInput } from '@/components/global/PhoneInput';
import { Pill } from '@/components/global/Pill';
import { RadioButton } from '@/components/global/RadioButton';
import { Select } from '@/components/global/Select';
import { Switch } from '@/components/global/Switch';
import { TextBox } from '@/components/global/TextBox';
import { t } from '@/i18n';
import { cardNumberFormatterUtility, getCreditCardIconByTypeUtility } from '@/utils/cards';
import { documentTypeItems } from '@/utils/documents';
import { pause } from '@/utils/waiting';

import { Row, Section, Shown } from './Section';

/**
 * A form as a customer might leave it halfway: some fields filled, some blank. The submit handler
 * does nothing, so pressing the button just runs the validation and shows its messages.
 */
function CustomerForm() {
  // The schema and the document types below are both for EC; change the country in both places, or
  // the list and the rules will disagree.
  const form = useSchemaForm(userInfoFormSchema('EC'), {
    defaultValues: {
      name: 'Ana',
      lastName: 'Núñez 2',
      email: 'ana@',
      documentType: '',
      document: '',
      phone: '08',
    },
  });
  const { trigger, handleSubmit } = form;
  // Validates three fields on mount, so that their messages show before anybody types. The blank
  // document fields are left out and stay without a message until they are validated later. The
  // void drops the promise, which React would otherwise take for a cleanup function.
  useEffect(() => void trigger(['lastName', 'email', 'phone']), [trigger]);
  return (
    <FormProvider {...form}>
      <Section title="Form">
        <TextBox name="name" label={t('common.name')} placeholder={t('common.namePlaceholder')} />
        <TextBox name="lastName" label={t('common.lastName')} />
        <TextBox name="email" type="email" label={t('common.email2')} />
        <PhoneInput name="phone" label={t('common.phone')} />
        <Select
          name="documentType"
          label={t('common.documentType')}
          items={documentTypeItems.EC}
          trigger={trigger}
          triggerNameField="document"
        />
        <TextBox
          name="document"
          label={t('common.documentNumber')}
          placeholder={t('common.documentNumberPlaceholder')}
        />
        <LongButton centerText={t('common.continue')} onPress={handleSubmit(() => {})} />
      </Section>
    </FormProvider>
  );
}

/**
 * Labels count from 1 and values from 0, as strings: the first item is "Banco 1" with '0', the
 * last "Banco 12" with '11'.
 */
const banks = Array.from({ length: 12 }, (_, index) => ({ label: `Banco ${index + 1}`, value: `${index}` }));

/**
 * Some names are used twice on purpose of display: cardNumber for the box with a formatter and for
 * the disabled one, bank for the two Selects. Each pair stands for one field of the form, so both
 * show the same value.
 */
function OtherTextBoxes() {
  // Fields without a default here, such as comment and bank, start undefined.
  const form = useSchemaForm(cardFormSchema('EC'), {
    defaultValues: { cardNumber: '4111 1111 1111 1111', password: 'Abcdefg1!' },
  });
  return (
    <FormProvider {...form}>
      <Section title="TextBox, PhoneInput">
        <TextBox
          name="cardNumber"
          label="icon, formatter"
          type="number"
          icon={getCreditCardIconByTypeUtility('visa')}
          formatter={cardNumberFormatterUtility}
        />
        <TextBox name="password" label={t('common.password')} type="password" />
        <TextBox name="search" label="showLoader" placeholder={t('common.searchPlaceholder')} showLoader />
        <TextBox name="other" label="optionalLabel" optionalLabel icon={<Icon name="edit" />} />
        <TextBox
          name="comment"
          label="multiline"
          placeholder={t('common.commentPlaceholder')}
          multiline
          numberOfLines={3}
        />
        <Select name="bank" label="Select, 12 items" items={banks} />
        <Select name="bank" label="Select, disabled" items={banks} disabled />
        <TextBox name="cardNumber" label="disabled" disabled />
        <PhoneInput name="phoneVE" label="VE" countryCode="VE" />
      </Section>
    </FormProvider>
  );
}

/**
 * The CheckBoxes, Pills and Switches that can be pressed show isOn or its opposite, so one press
 * moves them all. The radio buttons and the disabled or error examples have fixed values and stay
 * as they are.
 */
function Choices() {
  const [isOn, setIsOn] = useState(true);
  // Ignores what the control passes and turns the current value round, which suits the controls
  // that show !isOn. Where setIsOn is handed over directly, the control's own argument becomes the
  // new value.
  const flip = () => setIsOn(!isOn);
  return (
    <Section title="Choices">
      <Shown as="RadioButton: check, point">
        <Row>
          <RadioButton isSelected />
          <RadioButton isSelected={false} />
          <RadioButton isSelected mode="point" />
          <RadioButton isSelected={false} mode="point" />
        </Row>
      </Shown>
      <Shown as="CheckBox: PRIMARY, SECONDARY, disabled, error">
        <Row>
          <CheckBox active={isOn} onPress={setIsOn} label="PRIMARY" />
          <CheckBox active={!isOn} onPress={flip} label="PRIMARY" />
          <CheckBox active={isOn} onPress={setIsOn} mode="SECONDARY" label="SECONDARY" />
          <CheckBox active disabled label="disabled" />
          <CheckBox active={false} error={t('errors.requiredField')} label="error" />
        </Row>
      </Shown>
      <Shown as="Pill">
        <Row>
          <Pill
            text={t('common.delivery')}
            isSelected={isOn}
            onPress={flip}
            icon={(color) => <Icon name="delivery" size={20} color={color} />}
          />
          <Pill
            text={t('common.pickup')}
            isSelected={!isOn}
            onPress={flip}
            icon={(color) => <Icon name="pickup" size={20} color={color} />}
          />
        </Row>
      </Shown>
      <Shown as="Switch: on, off, disabled">
        <Row>
          <Switch active={isOn} onPress={flip} label="on" />
          <Switch active={!isOn} onPress={flip} label="off" />
          <Switch active disabled label="disabled" />
          <Switch active={false} disabled label="disabled" />
        </Row>
      </Shown>
    </Section>
  );
}

/**
 * Three counters: one that keeps to 1 and 5 by its props, one that waits for an answer, and one
 * that is disabled.
 */
function Counters() {
  // The last amount that was accepted. It goes back to the counter as initialValue, so a refused
  // amount never gets there.
  const [accepted, setAccepted] = useState(2);
  // Takes the new total, not the step, and can therefore serve both adding and subtracting. From
  // 2, adding asks for 3, which is accepted after the wait; the next asks for 4, which rejects and
  // leaves accepted at 3.
  const order = async (amount: number) => {
    // The wait gives the counter a pending time that can be seen.
    await pause(800);
    // Has to come before setAccepted, or the refused amount would be kept. This counter has no
    // max, so the limit of three shows up as a rejected promise and not as a disabled button.
    if (amount > 3) throw new Error('The kitchen has only three');
    setAccepted(amount);
  };
  return (
    <Section title="Counter">
      <Row>
        <Shown as="at once, 1 to 5">
          <Counter min={1} max={5} initialValue={1} />
        </Shown>
        <Shown as="asynchronous">
          <Counter min={1} initialValue={accepted} onAddAsync={order} onSubtractAsync={order} />
        </Shown>
        <Shown as="disabled">
          <Counter initialValue={3} disabled />
        </Shown>
      </Row>
    </Section>
  );
}

export const Entries = () => (
  <>
    <CustomerForm />
    <OtherTextBoxes />
    <Choices />
    <Counters />
  </>
);
