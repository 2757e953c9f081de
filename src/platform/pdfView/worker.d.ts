/** Loaded for what it leaves behind: the library finds it there. */
declare module 'pdfjs-dist/legacy/build/pdf.worker.mjs'
