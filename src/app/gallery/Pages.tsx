/*
 * Draws the pages that normally cover the whole app side by side, each in a small frame. They get
 * fixed props and empty handlers, so they stay still: the update, for one, stands at 640,000 of
 * 1,000,000 bytes, which is 64 percent.
 */
import { type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorMessage } from '@/components/global/overlays/ErrorMessage';
import { Loading } from '@/components/global/overlays/Loading';
import { OtaUpdate } from '@/components/global/overlays/OtaUpdate';
import { Support } from '@/components/global/overlays/Support';
import { ServerError } from '@/components/global/ServerError';
import { t } from '@/i18n';
import { $radius } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { Row, Section, Shown } from './Section';

/**
 * The frame has a fixed size because these pages fill their parent; in a scrolling page there
 * would be no height to fill.
 */
const Phone = ({ as, children }: PropsWithChildren<{ as: string }>) => (
  <Shown as={as}>
    <View style={styles.phone}>{children}</View>
  </Shown>
);

/**
 * Lets the buttons of ErrorMessage be pressed without leaving the gallery.
 */
const doNothing = () => {};

/** What can lie over the whole app, each on a phone of its own. */
export const Pages = () => (
  <Section title="Pages over the app">
    <Row>
      <Phone as="ErrorMessage">
        <ErrorMessage
          show
          description={t('errors.closedStore')}
          onPressMainButton={doNothing}
          onPressTryAgain={doNothing}
          onPressCommunicateToSupport={doNothing}
          onCloseButton={doNothing}
        />
      </Phone>
      <Phone as="Loading">
        <Loading text={t('loading.lookingForStore')} />
      </Phone>
      <Phone as="OtaUpdate">
        <OtaUpdate progress={{ receivedBytes: 640_000, totalBytes: 1_000_000 }} />
      </Phone>
      <Phone as="Support: UPDATE">
        <Support type="UPDATE" />
      </Phone>
      <Phone as="Support: OUT_OF_SERVICE">
        <Support type="OUT_OF_SERVICE" />
      </Phone>
      <Phone as="ServerError">
        <ServerError />
      </Phone>
    </Row>
  </Section>
);

/**
 * The hidden overflow cuts the pages to the rounded corners and keeps anything larger than 320 by
 * 640 off the neighbouring frames.
 */
const styles = StyleSheet.create({
  phone: {
    width: 320,
    height: 640,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: $palette.gray2,
    borderRadius: $radius.large,
  },
});
