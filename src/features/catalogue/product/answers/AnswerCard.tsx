/*
 * Lays out one answer as a pressable card and supplies the wording of its label. The answer
 * components pass in a modifier and a `control`, and the card draws picture, name, price and that
 * control inside a single touch area. Whether the answer is chosen is read from the modifier's
 * amount; the card keeps no state and changes nothing itself, it only calls `onPress`. `children`
 * stand outside the touch area, so pressing them doesn't press the card.
 */
import { type Modifier } from '@crunvo/products';
import { type PropsWithChildren, type ReactNode } from 'react';
import { type AccessibilityRole, StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/global/CustomImage';
import { Icon } from '@/components/global/Icon';
import { Touchable } from '@/components/global/Touchable';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getMainImage } from '@/utils/images';
import { currencyFormatUtility } from '@/utils/money';
import { getPricesByCategoryUtility } from '@/utils/products';

/** What every kind of answer card is given. */
export interface AnswerProps extends PropsWithChildren {
  /**
   * Its `amount` is the only source for the chosen state: 0 is not chosen, anything else is.
   */
  modifier: Modifier;
  /**
   * Blocks the card's own touch area only; a control with buttons of its own has to be disabled
   * separately.
   */
  disabled?: boolean;
}

interface AnswerCardProps extends AnswerProps {
  /**
   * Side of the square picture as well as the starting width of the card, which may grow to fill
   * its row.
   */
  width?: number;
  /** What the whole card is for a screen reader; without a role, its control speaks for it. */
  role?: Extract<AccessibilityRole, 'radio' | 'checkbox'>;
  /**
   * Without it the card gives no feedback to touch, so that it doesn't look like a button.
   */
  onPress?: () => void;
  /** Lies over the picture's corner. */
  control: ReactNode;
}

/**
 * Gives `undefined` for a missing price as well as for 0, so a free answer shows no amount. The
 * label in `describeAnswer` then drops that part with its comma: "Queso" instead of "Queso, $
 * 0.75".
 */
const formatPrice = ({ data }: Modifier): string | undefined => {
  const price = getPricesByCategoryUtility(data?.prices) ?? 0;
  return price > 0 ? currencyFormatUtility({ number: price }) : undefined;
};

/** "Queso, $ 0.75" */
export const describeAnswer = (modifier: Modifier): string =>
  [modifier.name, formatPrice(modifier)].filter(Boolean).join(', ');

/** An answer with its picture, name and price. Whatever can be asked about it stands below. */
export function AnswerCard({
  modifier,
  width = 152,
  role,
  disabled = false,
  onPress,
  control,
  children,
}: AnswerCardProps) {
  // Text or `undefined`, not a number, so the `price &&` below can't put a bare 0 outside a Text.
  const price = formatPrice(modifier);
  // Drives both the red ring and `aria-checked`. The latter is set only along with a role, since
  // otherwise the control reports the state.
  const isChosen = modifier.amount !== 0;
  return (
    <View style={[styles.card, { width }, isChosen && styles.chosen]}>
      <Touchable
        feedback={onPress ? 'fade' : 'none'}
        role={role ?? 'none'}
        accessible={role !== undefined}
        tabIndex={role ? 0 : -1}
        aria-checked={role && isChosen}
        aria-label={role && describeAnswer(modifier)}
        style={styles.area}
        disabled={disabled}
        onPress={onPress}
      >
        <View style={[styles.picture, { width, height: width }]}>
          <CustomImage
            image={getMainImage(modifier.images, 'product')}
            width={704}
            height={704}
            customStyle={styles.whole}
            placeHolderElement={<Icon name="drumstick" size={56} color={$palette.gray8} />}
          />
        </View>
        <View style={styles.texts}>
          <Text style={styles.name} numberOfLines={2} {...recordable}>
            {modifier.name}
          </Text>
          {price && (
            <Text style={styles.price} {...recordable}>
              {price}
            </Text>
          )}
        </View>
        <View style={styles.control}>{control}</View>
      </Touchable>
      {children}
    </View>
  );
}

/**
 * The ring of `chosen` is a shadow rather than a border: it takes no room in the layout, so
 * choosing a card doesn't shift its content or its neighbours.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, borderRadius: $radius.medium, backgroundColor: $palette.gray1 },
  area: { flexGrow: 1 },
  chosen: { boxShadow: `0 0 0 2px ${$palette.red1}` },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: $radius.medium,
    borderTopRightRadius: $radius.medium,
    overflow: 'hidden',
  },
  whole: { width: '100%', height: '100%' },
  texts: { gap: $space.xs, padding: $space.m, paddingTop: $space.s },
  name: { ...$type.smallLabel, color: $palette.textBlack },
  price: { ...$type.smallLabel, color: $palette.red1 },
  control: { position: 'absolute', top: $space.s, right: $space.s },
});
