import { type Ref } from 'react';

export interface WebPageHandle {
  reload: () => void;
  /** To the page before, within the web page. */
  goBack: () => void;
}

export interface WebPageProps {
  /** What the page is about, for whoever can't see it. */
  name: string;
  /** Where the page is. An empty address is an empty page. */
  url?: string;
  /** The page itself, in place of an address. */
  html?: string;
  onLoadStart?: () => void;
  /** Also after a failure. */
  onLoadEnd?: () => void;
  /** Nobody has answered, or only with an HTTP error. */
  onFailure?: () => void;
  /** Told of the first page and of every further one. A browser knows the address of a page elsewhere only if it tells. */
  onNavigate?: (place: { url: string; canGoBack: boolean }) => void;
  ref?: Ref<WebPageHandle>;
}

export interface PdfDocumentProps {
  url: string;
  onLoadEnd: () => void;
  onFailure: () => void;
}
