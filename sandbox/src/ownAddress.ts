/**
 * A phone, a browser and a test each reach the sandbox under another address. Records therefore keep its own
 * pages and pictures as "sandbox:/path"; whoever reads them is told the address under which they asked.
 */
export const withOwnAddress = (text: string, host: string) => text.replaceAll('sandbox:/', `http://${host}/`);
