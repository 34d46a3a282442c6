/*
 * Draws one benefit as a ticket with its title, validity, channel and weekday. `BenefitItem` picks
 * the mode from the callbacks it gets, and `Ticket` draws the content that both modes share, with
 * a radio button or a delete button passed in as children. The item keeps no selection of its own:
 * it reports taps, and the parent answers through `isSelected`.
 */
import { type Benefit } from '@crunvo/records';
import dayjs from 'dayjs';
import { type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { RowRadio } from '@/components/global/RadioButton';
import { Spinner } from '@/components/global/Spinner';
import { Touchable } from '@/components/global/Touchable';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getWeekDayUtility } from '@/utils/storeHours';
import { getSanitizedLocaleUtility } from '@/utils/texts';

/**
 * With neither callback the ticket is for reading only: no radio button and no delete button.
 */
interface BenefitItemProps {
  benefit: Benefit;
  isSelected?: boolean;
  /** Lets the customer choose the benefit; called with nothing when they let go of it. */
  setSelectedBenefit?: (benefit?: Benefit) => void;
  /** Lets them take it out of the cart. */
  removeBenefitsHandler?: (benefit: Benefit) => Promise<void>;
}

function getChannelText({ channelId }: Benefit): string {
  // This has to come first: a missing channel means that the benefit holds for both services, and
  // without the check it would fall through to the text for pick-up.
  if (!channelId) return t('walletCoupons.bothChannels');
  // The id may be a number while the catalogue's is text, and 2 === '2' is false, hence the
  // conversion.
  const isDelivery = String(channelId) === DELIVERY.catalogueId;
  return t(isDelivery ? 'walletCoupons.delivery' : 'walletCoupons.crunvoExpress');
}

/** The day of the first rule counts alone. */
function getDayText({ rules }: Benefit): string | undefined {
  // Missing rules or days are passed on as an empty text. Where no weekday comes back, the ticket
  // leaves the day out.
  const weekDay = getWeekDayUtility(rules?.[0]?.days ?? '');
  if (!weekDay) return undefined;
  // There are two sets of names: every language other than 'en' gets the Spanish one. The name is
  // put into a sentence, so 'Lunes' becomes 'lunes'.
  const day = getSanitizedLocaleUtility() === 'en' ? weekDay.en : weekDay.es;
  return t('walletCoupons.applicableDay', { day: day.toLowerCase() });
}

/** What the benefit gives, and on which orders; `children` stand beside it. */
function Ticket({ benefit, children }: PropsWithChildren<{ benefit: Benefit }>) {
  // The date below is guarded by a ternary and not by `&&`: an empty text would otherwise land
  // directly in a `View`, and React Native accepts text only inside `Text`.
  const { title, description, expirationDate } = benefit;
  const day = getDayText(benefit);
  // A fragment without a frame, because the caller supplies the border: a `Touchable` when the
  // ticket can be chosen, a plain `View` otherwise.
  return (
    <>
      <View style={styles.top}>
        <View style={styles.texts}>
          <Text style={styles.title} {...recordable}>
            {title}
          </Text>
          <Text style={styles.detail} {...recordable}>
            {description}
          </Text>
          {expirationDate ? (
            <Text style={styles.detail} {...recordable}>
              {t('coupons.validUntil', { date: dayjs(expirationDate).format('D MMMM, YYYY') })}
            </Text>
          ) : null}
        </View>
        {children}
      </View>
      <View style={styles.band}>
        <View style={styles.bars} aria-hidden>
          {[0, 1, 2].map((bar) => (
            <View key={bar} style={styles.bar} />
          ))}
        </View>
        <Text style={styles.channel} {...recordable}>
          {t('walletCoupons.exclusiveChannel', { channel: getChannelText(benefit) })}{' '}
          {day && <Text style={styles.day}>{day}</Text>}
        </Text>
      </View>
    </>
  );
}

/** A benefit as a ticket: one of the wallet that can be chosen, or the one in the cart, which can be removed. */
export function BenefitItem({
  benefit,
  isSelected = false,
  setSelectedBenefit,
  removeBenefitsHandler,
}: BenefitItemProps) {
  // Both hooks stand above the branch although only the removal needs them, since React requires
  // the same hooks in the same order on each render.
  const isCartBusy = useShoppingCartStore((state) => state.isLoading);
  const { running, run } = useOneAtATime<'removal'>();
  // Choosing wins over removing: if both callbacks are given, no delete button appears. A tap on
  // the ticket that is already selected passes undefined, which is how the customer lets go of it.
  if (setSelectedBenefit)
    return (
      <Touchable
        feedback="shrink"
        role="radio"
        aria-checked={isSelected}
        style={[styles.ticket, isSelected && styles.selected]}
        onPress={() => setSelectedBenefit(isSelected ? undefined : benefit)}
      >
        <Ticket benefit={benefit}>
          <RowRadio isSelected={isSelected} />
        </Ticket>
      </Touchable>
    );
  // Deleting is blocked while the cart is busy with anything, but the spinner shows only for a
  // removal begun on this very ticket.
  return (
    <View style={styles.ticket}>
      <Ticket benefit={benefit}>
        {removeBenefitsHandler && (
          <Touchable
            drawnSize={24}
            aria-label={`${t('common.delete')} ${benefit.title}`}
            disabled={isCartBusy || running !== undefined}
            onPress={() => run('removal', () => removeBenefitsHandler(benefit))}
          >
            {running ? <Spinner size={24} /> : <Icon name="delete" />}
          </Touchable>
        )}
      </Ticket>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the grey band to the rounded corners, and `flex: 1` on the texts makes
 * long titles wrap instead of pushing the button out.
 */
const styles = StyleSheet.create({
  ticket: {
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
    overflow: 'hidden',
  },
  selected: { borderColor: $palette.black2 },
  top: { flexDirection: 'row', alignItems: 'center', gap: $space.m, padding: $space.l },
  texts: { flex: 1, gap: $space.xs },
  title: { ...$type.label, color: $palette.textBlack },
  detail: { ...$type.small, color: $palette.gray4 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingVertical: $space.s,
    paddingHorizontal: $space.l,
    backgroundColor: $palette.gray1,
  },
  bars: { flexDirection: 'row', gap: 3 },
  bar: { width: 4, height: 12, borderRadius: 1, backgroundColor: $palette.primaryColor },
  channel: { ...$type.captionLabel, flex: 1, color: $palette.textBlack },
  day: { color: $palette.info },
});
