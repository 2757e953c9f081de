/** Loaded for what it leaves behind: the library finds it there. */
declare module 'pdfjs-dist/build/pdf.worker.mjs'
