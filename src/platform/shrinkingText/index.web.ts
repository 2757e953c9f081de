import type { ShrinkInto } from './types'

/** Pages can't do that: fewer lines would only cut the text. */
export const shrinkInto: ShrinkInto = () => ({})
