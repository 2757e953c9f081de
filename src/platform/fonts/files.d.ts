/** In a browser, importing a font file gives its address. */
declare module '*.ttf' {
  const address: string
  export default address
}
