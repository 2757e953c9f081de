/**
 * Declares types for two SVG packages, so that TypeScript accepts imports of them.
 */
declare module 'oslllo-svg-fixer' {
  const SVGFixer: { fixString(svg: string, resolution?: number): Promise<string> }
  export default SVGFixer
}

declare module 'svg2ttf' {
  export default function svg2ttf(svgFont: string, options: { ts: number }): { buffer: Uint8Array }
}
