/** The bundler hands a picture over as something that `Image` can take as its source. */
declare module '*.png' {
  const source: number
  export default source
}
