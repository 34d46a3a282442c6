/*
 * Lays out what the other pieces are built from: type, colours, shadows, icons, flags, marks and
 * pictures. Most sections loop over the tables that the app itself uses, so a new entry there
 * appears here without a change. The card brands and the sign-in marks are listed by hand.
 */
import { type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { CardBrand, type CardBrandName } from '@/assets/cardBrands';
import { Icon, iconNames } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { pictures } from '@/components/global/Picture/drawings';
import { ProviderMark } from '@/components/global/ProviderMark';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getCountryFlagIconUtility } from '@/utils/countries';

import { Row, Section, Shown } from './Section';

/**
 * Object.keys gives plain strings; the cast brings back the names that Picture accepts.
 */
const pictureNames = Object.keys(pictures) as (keyof typeof pictures)[];
/**
 * The type catches a misspelt brand but not one left out, so a new brand has to be added here too.
 */
const brands: CardBrandName[] = ['visa', 'mastercard', 'diners', 'amex', 'discover'];

/**
 * Children are optional, which the shadow cards use: they hold nothing but their name.
 */
interface NamedProps extends PropsWithChildren {
  /**
   * Cut to one line below the piece, so a long name can't make its cell taller than its
   * neighbours.
   */
  name: string;
  /**
   * Goes on the outer view, and so sets the width in which the name is centred and cut.
   */
  style: StyleProp<ViewStyle>;
}

/** One of many alike: they are told apart by the name below. */
const Named = ({ name, style, children }: NamedProps) => (
  <View style={style}>
    {children}
    <Text style={styles.name} numberOfLines={1}>
      {name}
    </Text>
  </View>
);

/**
 * Each type sample is labelled with the family, size and line height read from the style itself,
 * so the label can't drift from the sample. The flags come ready-made from a helper, so the View
 * around each one is there to carry the key.
 */
export const Foundations = () => (
  <>
    <Section title="Type">
      {Object.entries($type).map(([name, style]) => (
        <Shown key={name} as={`${name}, ${style.fontFamily} ${style.fontSize} / ${style.lineHeight}`}>
          <Text style={[style, styles.text]}>{t('common.haveAddedToCart')}</Text>
        </Shown>
      ))}
    </Section>
    <Section title="Colours">
      <View style={styles.swatches}>
        {Object.entries($palette).map(([name, color]) => (
          <Named key={name} name={name} style={styles.swatch}>
            <View style={[styles.colour, { backgroundColor: color }]} />
          </Named>
        ))}
      </View>
    </Section>
    <Section title="Shadows">
      <Row>
        {Object.entries($shadow).map(([name, shadow]) => (
          <Named key={name} name={name} style={[styles.card, shadow]} />
        ))}
      </Row>
    </Section>
    <Section title="Icons">
      <View style={styles.swatches}>
        {iconNames.map((name) => (
          <Named key={name} name={name} style={styles.swatch}>
            <Icon name={name} size={28} />
          </Named>
        ))}
      </View>
    </Section>
    <Section title="Flags, cards, sign-in">
      <Row>
        {CONSTANTS.TESSAL.COUNTRIES.map(({ code }) => (
          <View key={code}>{getCountryFlagIconUtility(code, 32)}</View>
        ))}
      </Row>
      <Row>
        {brands.map((name) => (
          <CardBrand key={name} name={name} width={44} />
        ))}
      </Row>
      <Row>
        <ProviderMark name="google" size={32} />
        <ProviderMark name="facebook" size={32} />
        <ProviderMark name="apple" size={32} />
      </Row>
    </Section>
    <Section title="Pictures">
      <View style={styles.swatches}>
        {pictureNames.map((name) => (
          <Named key={name} name={name} style={styles.picture}>
            <Picture name={name} width={160} />
          </Named>
        ))}
      </View>
    </Section>
  </>
);

/**
 * The cells are slightly wider than what they hold: 74 in 76 for a colour, 160 in 165 for a
 * picture. The border round a colour keeps white visible on a white page. The text colour is
 * applied after the type style, so it wins over a colour set there.
 */
const styles = StyleSheet.create({
  text: { color: $palette.textBlack },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: $space.m },
  swatch: { alignItems: 'center', gap: $space.xs, width: 76 },
  colour: { width: 74, height: 36, borderWidth: 1, borderColor: $palette.gray2, borderRadius: $radius.small },
  name: { ...$type.caption, textAlign: 'center', color: $palette.gray9 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 64,
    borderRadius: $radius.medium,
    backgroundColor: $palette.white,
  },
  picture: { alignItems: 'center', width: 165 },
});
