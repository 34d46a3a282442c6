const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const escape = (text: string) => text.replace(/[&<>"']/g, (character) => escapes[character] ?? character);

/** Transbank wants its token by post, so a page of our own sends it at once. */
export const genTransBankPageHTMLHelper = (action: string, token: string): string =>
  `<!DOCTYPE html>
<html>
  <body class="preload" onload="document.f.submit()">
    <form name="f" id="f" method="post" action="${escape(action)}">
      <input type="hidden" name="TBK_TOKEN" value="${escape(token)}" />
    </form>
  </body>
</html>`;
