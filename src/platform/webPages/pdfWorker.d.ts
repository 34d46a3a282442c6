/** Imported for what it does: the reader finds it by itself. */
declare module 'pdfjs-dist/legacy/build/pdf.worker.mjs';
