/*
 * Shows the screen header, the address item and the image in their variants, with made-up data.
 * The addresses come from a small builder, and the pictures are data URLs, so that the loaded,
 * failed and empty states of an image can be seen without a network.
 */
import { type CDNImage } from '@crunvo/records';
import { StyleSheet, View } from 'react-native';

import {
  AddressBillingItem,
  type AddressBillingItemData,
  AddressBillingItemPlaceholder,
  getIconAddressByTypeHelper,
} from '@/components/global/AddressBillingItem';
import { CustomImage } from '@/components/global/CustomImage';
import { HeaderScreen } from '@/components/global/HeaderScreen';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { Row, Section, Shown } from './Section';

/**
 * Given to handlers whose buttons should be drawn but lead nowhere here.
 */
const doNothing = () => {};

/**
 * Builds one item with a fixed second line. Id 1 is the default address, so of the four items
 * below the first has isDefault true and ids 2 to 4 have it false. The nickname and isProfile
 * matter for the icon alone.
 */
const address = (
  id: number,
  nickname: string,
  title: string,
  isProfile: boolean,
): AddressBillingItemData => ({
  id,
  title,
  subTitle: 'Av. 9 de Octubre y Boyacá, edificio San Francisco 300',
  icon: getIconAddressByTypeHelper(nickname, isProfile),
  isDefault: id === 1,
});

/**
 * The drawing has to be encoded: a bare # of its colours would start the URL's fragment and cut
 * the picture off there.
 */
const drawnPicture: CDNImage = {
  url: `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"><rect width="96" height="96" fill="#ffb74d"/><circle cx="48" cy="48" r="28" fill="#e6002e"/></svg>')}`,
};
/**
 * The data after the comma is no PNG, so the load fails at once and on every run, with no server
 * involved.
 */
const lostPicture: CDNImage = { url: 'data:image/png;base64,nothing' };

/**
 * The placeholder takes the same image style as the picture, which keeps the place 96 by 96
 * whichever of the two is drawn.
 */
const Image = ({ image }: { image?: CDNImage }) => (
  <CustomImage
    image={image}
    customStyle={styles.image}
    placeHolderElement={
      <View style={[styles.image, styles.missing]}>
        <Icon name="drumstick" size={32} color={$palette.gray3} />
      </View>
    }
  />
);

/**
 * The headers stand outside a Section, so they keep the full width without its padding. The empty
 * view after the last one holds 96 points free under the header that has showReminder.
 */
export const Content = () => (
  <>
    <HeaderScreen
      primaryTitle={t('tabBar.shoppingcart')}
      onPressLeftButton={doNothing}
      onPressRightButton={doNothing}
    />
    <HeaderScreen
      primaryTitle={t('tabBar.coupons')}
      onPressLeftButton={doNothing}
      showLocation
      showDeliveryIcon
      styleMode="gray"
    />
    <HeaderScreen
      primaryTitle={t('common.promoTermsAndConditions')}
      onPressLeftButton={doNothing}
      styleMode="dark"
    />
    <HeaderScreen primaryTitle="Menú" onPressLeftButton={doNothing} showLocation showReminder />
    <View style={styles.reminderPlace} />
    <Section title="AddressBillingItem">
      <AddressBillingItem data={address(1, 'HOME', t('tags.home'), false)} onPressItem={doNothing} showMenu />
      <AddressBillingItem data={address(2, 'WORK', t('tags.work'), false)} onPressItem={doNothing} />
      <AddressBillingItem data={address(3, 'HOME', t('tags.home'), true)} isProfile showMenu />
      <AddressBillingItem data={address(4, 'Abuela', 'Abuela', true)} isProfile showMenu />
      <AddressBillingItemPlaceholder />
    </Section>
    <Section title="CustomImage">
      <Row>
        <Shown as="loaded">
          <Image image={drawnPicture} />
        </Shown>
        <Shown as="failed">
          <Image image={lostPicture} />
        </Shown>
        <Shown as="none">
          <Image />
        </Shown>
      </Row>
    </Section>
  </>
);

const styles = StyleSheet.create({
  image: { width: 96, height: 96, borderRadius: $radius.medium },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: $palette.gray1 },
  reminderPlace: { height: 96 },
});
