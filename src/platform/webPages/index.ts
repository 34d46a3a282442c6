export { PdfDocument } from './PdfDocument';
export { WebPage } from './WebPage';
export { type WebPageHandle, type WebPageProps } from './types';
