import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import { type PdfDocumentProps } from './types';

const showNothing = () => <></>;

/** A document page by page. One that was read before comes from the phone. */
export const PdfDocument = ({ url, onLoadEnd, onFailure }: PdfDocumentProps) => (
  <Pdf
    source={{ uri: url, cache: true }}
    // Otherwise the library takes documents from anybody who pretends to have them.
    trustAllCerts={false}
    renderActivityIndicator={showNothing}
    onLoadComplete={onLoadEnd}
    onError={onFailure}
    style={styles.pages}
  />
);

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });
