/*
 * Holds the look of rich text and the settings for the HTML engine, shared by the full and the
 * compact drawing. `getStyles` is a plain function, so it also works outside a component, where
 * engines are made; `useStyles` remembers its result for use within one. The settings hook in two
 * cleaning steps: `makeDrawable` for single elements and `limitDepth` for the document.
 */
import type { MixedStyleDeclaration, MixedStyleRecord } from '@native-html/render'
import { useMemo } from 'react'

import {
  baseColors,
  dimensions,
  fontFamilies,
  hackFontWeight,
  typographies,
} from '@/orlim/foundations/baseTheme'
import type { FontWeightName } from '@/orlim/foundations/classicTheme'

import { limitDepth } from './limitDepth'
import { makeDrawable } from './makeDrawable'

export const orderedListStyle = {
  ...typographies['16'],
  ...hackFontWeight(),
  color: baseColors.grey1000,
  marginRight: dimensions.s5,
}

const DOT = 40 / 7

/**
 * The radius is as large as the sides, which makes the square a round dot. The top margin moves it
 * down from the upper edge of the row towards the middle of the first line.
 */
export const unorderedListStyle = {
  width: DOT,
  height: DOT,
  marginTop: dimensions.s8,
  marginRight: dimensions.s10,
  borderRadius: DOT,
  backgroundColor: baseColors.grey1000,
}

interface RichTextLook {
  baseFontWeight: FontWeightName
  compact: boolean
}

/** The look of tags, and of the classes that the web application's editors write. */
export function getStyles({ baseFontWeight, compact }: RichTextLook) {
  // Spread after the base text wherever it is used with it, since the later entry wins: the other
  // way round, `baseFontWeight` would undo it.
  const semibold = hackFontWeight('semibold')
  const baseText: MixedStyleDeclaration = {
    ...hackFontWeight(baseFontWeight),
    ...typographies['16'],
    color: baseColors.grey1000,
    margin: 0,
    padding: 0,
  }
  // A row that wraps, so that the parts of a paragraph stand beside each other and go on in the
  // next line.
  const paragraph: MixedStyleDeclaration = {
    ...baseText,
    marginBottom: dimensions.s16,
    textAlign: 'left',
    flexDirection: 'row',
    flexWrap: 'wrap',
  }
  // The order counts: the size "20" replaces the "16" that comes with the base text, then semibold
  // replaces its weight.
  const heading: MixedStyleDeclaration = {
    ...baseText,
    ...typographies['20'],
    ...semibold,
    marginBottom: dimensions.s16,
  }
  // Undoes the row of a paragraph: what an item holds stands one below the other.
  const listItem: MixedStyleDeclaration = { ...paragraph, flexDirection: 'column' }
  const list: MixedStyleDeclaration = { marginTop: 0, marginBottom: dimensions.s10, padding: 0 }
  // For compact text: the heading keeps the size "16" of a paragraph and stands out by its weight
  // alone.
  const flatHeading = { ...paragraph, marginTop: 0, ...semibold }
  const smallHeading = { ...paragraph, ...semibold }

  // The keys have to match the class names in the stored texts letter by letter; a class without
  // an entry here adds no style.
  const HTMLClassesStyles: MixedStyleRecord = {
    'md-block-header-two': heading,
    'md-block-header-three': heading,
    'md-block-unstyled': paragraph,
    'md-block-paragraph': paragraph,
    'md-block-unordered-list-item': listItem,
    'md-block-ordered-list-item': listItem,
    'md-block-blockquote': {
      ...paragraph,
      color: baseColors.grey800,
      fontStyle: 'italic',
      marginLeft: dimensions.s24,
    },
    'md-inline-strikethrough': { textDecorationLine: 'line-through' },
    'md-inline-bold': semibold,
    TextEditorTheme__textItalic: { fontStyle: 'italic' },
  }
  // `compact` makes a difference for `h1` and `h2` only, which otherwise grow to the sizes "24"
  // and "20". The smaller headings look the same either way.
  const tagsStyles: MixedStyleRecord = {
    a: { ...semibold, color: baseColors.viridian1400, textDecorationLine: 'none' },
    h1: compact ? flatHeading : { ...paragraph, ...typographies['24'], ...semibold },
    h2: compact ? flatHeading : { ...paragraph, ...typographies['20'], ...semibold },
    h3: smallHeading,
    h4: smallHeading,
    h5: smallHeading,
    h6: smallHeading,
    p: { ...paragraph, marginTop: 0 },
    strong: hackFontWeight('medium'),
    b: hackFontWeight('medium'),
    ul: list,
    ol: list,
    li: { marginBottom: dimensions.s6 },
    blockquote: { marginVertical: 0, marginLeft: dimensions.s24 },
    mark: { color: baseColors.grey1000, backgroundColor: baseColors.champagne200 },
    pre: {
      marginTop: 0,
      marginBottom: dimensions.s16,
      paddingVertical: dimensions.s12,
      paddingHorizontal: dimensions.s16,
      borderRadius: dimensions.s8,
      backgroundColor: baseColors.grey200,
      ...typographies['14'],
    },
    hr: {
      height: 1,
      marginTop: dimensions.s8,
      marginBottom: dimensions.s24,
      backgroundColor: baseColors.grey400,
    },
  }
  // The two list styles are the same for every look. They are no part of the tag styles, because
  // the marks are drawn by the list renderer and not by the engine.
  return { baseText, tagsStyles, HTMLClassesStyles, orderedListStyle, unorderedListStyle }
}

/** Worked out again only when the look changes, since the HTML engine is built from them. */
export const useStyles = ({ baseFontWeight, compact }: RichTextLook) =>
  useMemo(() => getStyles({ baseFontWeight, compact }), [baseFontWeight, compact])

/** Styles written into the text itself don't count: the app has its own. */
export const engineSettings = {
  systemFonts: Object.values(fontFamilies),
  enableCSSInlineProcessing: false,
  domVisitors: { onElement: makeDrawable, onDocument: limitDepth },
}
