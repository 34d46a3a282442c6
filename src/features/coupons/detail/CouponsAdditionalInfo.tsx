/*
 * Draws one coupon's texts in a sheet that its parent opens and closes through visible and
 * onClose; nothing here keeps state. The coupon's fields pass through Section, which puts a
 * heading over whatever it wraps, into Paragraphs of body text. Name, stock and benefits get a
 * section whatever the record holds, while the terms need visible text to get one.
 */
import { type Coupon } from '@crunvo/records';
import { type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Sheet } from '@/components/global/Sheet';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

interface CouponsAdditionalInfoProps {
  couponDetail: Coupon;
  visible: boolean;
  onClose: () => void;
}

const Paragraph = ({ children }: PropsWithChildren) => (
  <Text style={styles.text} {...recordable}>
    {children}
  </Text>
);

/**
 * The children follow the heading as siblings, so the style's gap also separates several
 * paragraphs, as with the benefits.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <Text style={styles.sectionTitle} role="heading" {...recordable}>
      {title}
    </Text>
    {children}
  </View>
);

/** What else there is to know about a coupon: what it gives, how many are left, and its terms. */
export function CouponsAdditionalInfo({ couponDetail, visible, onClose }: CouponsAdditionalInfoProps) {
  // The record may lack benefits or terms. Without benefits their heading stays, with nothing
  // under it; terms that are missing, empty or only spaces trim to nothing and take their heading
  // with them.
  const { name, text, stock, benefits, term_and_condition: terms } = couponDetail;
  const title = t('coupons.additionalInfo');
  return (
    <Sheet visible={visible} name={title} onClose={onClose} snapPoints={['70%', '85%']}>
      <View style={styles.header}>
        <View style={styles.side} />
        <Text style={styles.title} role="heading" {...recordable}>
          {title.toUpperCase()}
        </Text>
        <View style={styles.side}>
          <Touchable drawnSize={24} aria-label={t('spoken.close')} onPress={onClose}>
            <Icon name="close" />
          </Touchable>
        </View>
      </View>
      <View style={styles.sections}>
        <Section title={name}>
          <Paragraph>{text}</Paragraph>
        </Section>
        <View style={styles.divider} />
        <Section title="Stock">
          <Paragraph>{stock}</Paragraph>
        </Section>
        <Section title={t('coupons.benefits')}>
          {benefits?.map(({ description }, position) => (
            <Paragraph key={position}>{description}</Paragraph>
          ))}
        </Section>
        {terms?.trim() ? (
          <Section title={t('coupons.terms')}>
            <Paragraph>{terms}</Paragraph>
          </Section>
        ) : null}
      </View>
    </Sheet>
  );
}

/**
 * The header's two sides take 15% each, so the title gets the 70% between them and stays centred
 * although only the right side holds a button.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  side: { width: '15%', alignItems: 'flex-end' },
  title: { ...$type.subheading, flex: 1, textAlign: 'center', color: $palette.textBlack },
  sections: { gap: $space.xl, paddingTop: $space.xl },
  section: { gap: $space.xs },
  sectionTitle: { ...$type.label, color: $palette.textBlack },
  text: { ...$type.body, color: $palette.gray4 },
  divider: { height: 1, backgroundColor: $palette.gray2 },
});
