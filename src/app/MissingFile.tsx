/*
 * Fills the place of a screen whose code has not arrived. The caller owns the state: hasFailed
 * picks between a page of placeholder blocks, marked busy, and a message page with a retry button.
 */
import { StyleSheet, View } from 'react-native';

import { MessagePage } from '@/components/global/MessagePage';
import { Picture } from '@/components/global/Picture';
import { Placeholder, PlaceholderBlock } from '@/components/global/Placeholder';
import { t } from '@/i18n';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

interface MissingFileProps {
  /**
   * False while the fetch still runs; true swaps the blocks for the message.
   */
  hasFailed: boolean;
  /**
   * Reached from the button of the failed page alone, so it is not called while the blocks show.
   */
  onRetry: () => void;
}

/** Stands in for a screen that a browser still fetches. */
export const MissingFile = ({ hasFailed, onRetry }: MissingFileProps) =>
  hasFailed ? (
    <MessagePage
      picture={<Picture name="pulledPlug" />}
      title={t('home.slowStart')}
      actions={[{ look: 'main', text: t('common.tryAgain'), onPress: onRetry }]}
    />
  ) : (
    <View style={styles.page} aria-busy>
      <Placeholder style={styles.blocks}>
        <PlaceholderBlock width="60%" height={28} />
        <PlaceholderBlock height={120} />
        <PlaceholderBlock height={56} />
        <PlaceholderBlock height={56} />
      </Placeholder>
    </View>
  );

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: $palette.white },
  blocks: { gap: $space.l, padding: $space.edge, paddingTop: $space.xxl },
});
