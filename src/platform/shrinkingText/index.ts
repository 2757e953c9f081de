import type { ShrinkInto } from './types'

/** On two lines, a single word would be broken before it got any smaller. */
export const shrinkInto: ShrinkInto = (lines, text) => ({
  adjustsFontSizeToFit: true,
  numberOfLines: /\s/.test(text) ? lines : 1,
})
