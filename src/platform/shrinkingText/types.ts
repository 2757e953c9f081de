import type { TextProps } from 'react-native'

/**
 * For a text that gets smaller until no more than so many lines hold it. It must never stand in a fixed height: if a line
 * is a pixel too high for that, Android makes the letters tiny.
 */
export type ShrinkInto = (
  lines: number,
  text: string,
) => Pick<TextProps, 'adjustsFontSizeToFit' | 'numberOfLines'>
