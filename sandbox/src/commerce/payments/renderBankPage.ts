import { renderPage } from '../../html';

/** In a browser, the app shows the page in a frame and can't read its address, so the page tells it. */
const tellAddress = '<script>parent.postMessage({ address: location.href }, "*");</script>';

/** A page as a bank shows it to a customer. */
export const renderBankPage = (title: string, body: string) =>
  renderPage(title, `${body}${tellAddress}`, 'es');
