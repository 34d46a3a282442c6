import { getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
// It reads on the page's own thread: a legal text is short, and a worker would be one more file to serve.
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView } from 'react-native';

import { type PdfDocumentProps } from './types';

/** Drawn as wide as the screen, and as sharp. What stands on it can be heard. */
function Page({ page }: { page: PDFPageProxy }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [text, setText] = useState('');

  useEffect(() => {
    const element = canvas.current!;
    const width = element.clientWidth * window.devicePixelRatio;
    const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
    element.width = viewport.width;
    element.height = viewport.height;
    const drawing = page.render({ canvasContext: element.getContext('2d')!, viewport });
    // Fails when the document is closed meanwhile.
    drawing.promise.catch(() => {});
    return () => drawing.cancel();
  }, [page]);
  useEffect(() => {
    const read = async () => {
      const { items } = await page.getTextContent();
      setText(items.map((item) => ('str' in item ? item.str : '')).join(' '));
    };
    read().catch(() => {});
  }, [page]);

  return <canvas ref={canvas} role="img" aria-label={text} style={{ width: '100%' }} />;
}

export default function PdfPages({ url, onLoadEnd, onFailure }: PdfDocumentProps) {
  const [pages, setPages] = useState<PDFPageProxy[]>([]);
  const show = useEffectEvent((loaded: PDFPageProxy[]) => {
    setPages(loaded);
    onLoadEnd();
  });
  const fail = useEffectEvent(onFailure);

  useEffect(() => {
    let isOpen = true;
    const reading = getDocument({ url, isEvalSupported: false });
    const read = async () => {
      const document = await reading.promise;
      const numbers = Array.from({ length: document.numPages }, (_, index) => index + 1);
      return Promise.all(numbers.map((number) => document.getPage(number)));
    };
    read().then(
      (loaded) => isOpen && show(loaded),
      () => isOpen && fail(),
    );
    return () => {
      isOpen = false;
      void reading.destroy();
    };
  }, [url]);

  return (
    <ScrollView>
      {pages.map((page) => (
        <Page key={page.pageNumber} page={page} />
      ))}
    </ScrollView>
  );
}
