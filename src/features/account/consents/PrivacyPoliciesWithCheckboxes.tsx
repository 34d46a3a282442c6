/*
 * Lets customers decide on each use of their data, with one box on top that stands for all. The
 * choices live in the surrounding form; usePrivacyPolicies reads and writes them, and hands the
 * boxes down from the main component to PolicyBoxes. Addresses and the contact mail come from the
 * app parameters. The components here keep only what is a matter of display: whether the long text
 * is expanded and whether the list of policies is open.
 */
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CheckBox } from '@/components/global/CheckBox';
import { Icon } from '@/components/global/Icon';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { TextLink } from '@/components/global/TextLink';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { writeMail } from '@/platform/links';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { ConsentRow } from './ConsentRow';
import { usePrivacyPolicies } from './usePrivacyPolicies';

/**
 * Shared by the box drawn here and the placeholder, so that both keep the same size.
 */
const boxSize = 20;

export interface PrivacyPoliciesWithCheckboxesProps {
  /** Shows only the beginning of the long text, until the customer asks for more. */
  seeMoreActive?: boolean;
  /** Begins with the terms, for customers who haven't agreed to them yet. */
  showTermsAndConditions?: boolean;
  openDocument: (url: string) => void;
}

/**
 * The fallback stands outside the selector on purpose. Made inside, it would be a new object at
 * each read, which the store would take for a change, and the component would be drawn again
 * without need or without end.
 */
const useLegalTerms = () => useAppParametersStore((state) => state.appParameters?.legalTerms) ?? {};

/**
 * The terms are a field of their own and don't count towards the box for all. Still, a change here
 * has that box worked out again from the policies: if all of them were already accepted earlier,
 * it starts unticked and becomes ticked once the customer touches the terms.
 */
function TermsRow({
  openDocument,
  onChange,
}: Pick<PrivacyPoliciesWithCheckboxesProps, 'openDocument'> & { onChange: () => void }) {
  const { termsAndConditions = '', deUnaTermsAndConditions = '' } = useLegalTerms();
  return (
    <ConsentRow
      name="terms"
      onChange={onChange}
      pieces={[
        { text: t('terms.confirmIHaveReadAndAccept') + t('secondStep.termAndConditions') },
        { text: t('secondStep.of'), isBold: true },
        { text: t('common.CRUNVO'), onPress: () => openDocument(termsAndConditions) },
        { text: t('secondStep.and'), isBold: true },
        { text: t('common.DeUna'), onPress: () => openDocument(deUnaTermsAndConditions) },
      ]}
    />
  );
}

/**
 * With `seeMoreActive` the text stops after 7 lines until it is expanded; `undefined` lifts the
 * limit. Without it, the whole text shows from the start and there is no button. The link stands
 * at the end of the text, so it may be cut off until the customer asks for more.
 */
function PolicyPanel({
  seeMoreActive,
  openDocument,
}: Pick<PrivacyPoliciesWithCheckboxesProps, 'seeMoreActive' | 'openDocument'>) {
  const { privacyPolicies = '' } = useLegalTerms();
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View style={styles.panel}>
      <Text style={styles.title} role="heading" {...recordable}>
        {t('terms.privacyPolicy')}
      </Text>
      <Text style={styles.text} numberOfLines={seeMoreActive && !isExpanded ? 7 : undefined} {...recordable}>
        {t('terms.privacyPolicyDescription')}
        <TextLink onPress={() => openDocument(privacyPolicies)}>{t('terms.link').toUpperCase()}</TextLink>.
      </Text>
      {seeMoreActive && (
        <Touchable
          style={styles.more}
          drawnSize={$type.smallLabel.lineHeight}
          aria-expanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          <Text style={styles.moreText} {...recordable}>
            {t(isExpanded ? 'common.seeLess' : 'common.seeMore')}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

/** Ticks what is left. */
const RestBox = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable
    role="checkbox"
    aria-checked="mixed"
    aria-label={label}
    drawnSize={boxSize}
    onPress={onPress}
    style={styles.restBox}
  >
    <Icon name="minus" size={14} color={$palette.textBlack} />
  </Touchable>
);

const Row = ({ children }: PropsWithChildren) => <View style={styles.row}>{children}</View>;

/**
 * Built on the same row style as the real boxes, so the page moves little when they take its
 * place.
 */
const PrivacyPoliciesWithCheckboxesPlaceholder = () => (
  <Placeholder style={styles.row}>
    <PlaceholderBlock width={boxSize} height={boxSize} radius={2} />
    <PlaceholderBlock width="80%" height={boxSize} />
  </Placeholder>
);

/**
 * The box for all has two forms. While the list is open and not all is accepted, RestBox shows a
 * minus, however many policies are ticked, and a press can only accept the rest: it passes `true`.
 * Otherwise a plain CheckBox passes on its new state, so a ticked one can also refuse everything
 * at once.
 */
function PolicyBoxes({
  isAllAccepted,
  handleAllPreferences,
  boxes,
}: Omit<ReturnType<typeof usePrivacyPolicies>, 'isFetching' | 'verifyIfAllIsAccepted'>) {
  const { privacyEmail = '' } = useLegalTerms();
  // Closing the list takes the single boxes off the page but loses no choice, because those are
  // kept in the form.
  const [isOpen, setIsOpen] = useState(false);
  // Both the visible text and the label of either box, so the box keeps its name for screen
  // readers when RestBox takes the place of CheckBox.
  const all = t('terms.acceptOrConfig');
  return (
    <>
      <Row>
        {isOpen && !isAllAccepted ? (
          <RestBox label={all} onPress={() => handleAllPreferences(true)} />
        ) : (
          <CheckBox mode="SECONDARY" active={isAllAccepted} onPress={handleAllPreferences} label={all} />
        )}
        <Text style={styles.text} {...recordable}>
          {all}
          <TextLink style={styles.bold} onPress={() => setIsOpen(!isOpen)}>
            {t('terms.config')}
          </TextLink>
        </Text>
      </Row>
      <View style={styles.divider} />
      {isOpen && (
        <View style={styles.policies}>
          {boxes.map(({ id, description, isActive, handleCheckbox }) => (
            <Row key={id}>
              <CheckBox mode="SECONDARY" active={isActive} onPress={handleCheckbox} label={description} />
              <Text style={styles.text} {...recordable}>
                {description}
              </Text>
            </Row>
          ))}
          <Text style={styles.contact}>
            <Text {...recordable}>{t('terms.withdrawConsent')}</Text>
            <TextLink isRecordable={false} onPress={() => writeMail(privacyEmail)}>
              {privacyEmail}
            </TextLink>
          </Text>
        </View>
      )}
    </>
  );
}

/** In Ecuador, customers accept or refuse each use of their data by itself, or all at once. */
export function PrivacyPoliciesWithCheckboxes({
  seeMoreActive = false,
  showTermsAndConditions = false,
  openDocument,
}: PrivacyPoliciesWithCheckboxesProps) {
  // The hook is called here and not in PolicyBoxes, for two reasons: TermsRow needs
  // `verifyIfAllIsAccepted`, and the state of the box for all must outlive PolicyBoxes. That one
  // is taken away whenever `isFetching` is true, also when the policies are fetched anew, and
  // comes back with its list closed.
  const { isFetching, verifyIfAllIsAccepted, ...policies } = usePrivacyPolicies();
  return (
    <View style={styles.block}>
      {showTermsAndConditions && <TermsRow openDocument={openDocument} onChange={verifyIfAllIsAccepted} />}
      <PolicyPanel seeMoreActive={seeMoreActive} openDocument={openDocument} />
      {isFetching ? <PrivacyPoliciesWithCheckboxesPlaceholder /> : <PolicyBoxes {...policies} />}
    </View>
  );
}

/**
 * React Native doesn't shrink the children of a row by itself: `flexShrink` on `text` makes a long
 * description wrap beside its box and not run off the page.
 */
const styles = StyleSheet.create({
  block: { gap: $space.l },
  panel: { gap: $space.xs, padding: $space.l, borderRadius: $radius.medium, backgroundColor: $palette.gray1 },
  title: { ...$type.label, color: $palette.textBlack },
  text: { ...$type.small, flexShrink: 1, color: $palette.textBlack },
  bold: { ...$type.smallLabel },
  more: { alignSelf: 'flex-start', marginTop: $space.xs },
  moreText: { ...$type.smallLabel, color: $palette.primaryColor },
  row: { flexDirection: 'row', gap: $space.m },
  restBox: {
    alignItems: 'center',
    justifyContent: 'center',
    width: boxSize,
    height: boxSize,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: $palette.textBlack,
  },
  divider: { height: 1, backgroundColor: $palette.gray2 },
  policies: { gap: $space.l },
  contact: { ...$type.small, color: $palette.gray9 },
});
