import { buildTREFromConfig, type TNode, type TRenderEngine } from '@native-html/render'
import { Fragment, type ReactNode, useMemo } from 'react'
import { Text } from 'react-native'

import type { FontWeightName } from '@/orlim/foundations/classicTheme'

import { countItems } from './countItems'
import { openLink } from './openLink'
import { engineSettings, getStyles } from './useStyles'

const engines = new Map<FontWeightName, TRenderEngine>()

/** Making an engine takes five times as long as reading a text with it, and it keeps nothing of that: all share one. */
function getEngine(baseFontWeight: FontWeightName): TRenderEngine {
  const known = engines.get(baseFontWeight)
  if (known) return known
  const { baseText, tagsStyles, HTMLClassesStyles } = getStyles({ baseFontWeight, compact: true })
  const engine = buildTREFromConfig({
    ...engineSettings,
    baseStyle: baseText,
    tagsStyles,
    classesStyles: HTMLClassesStyles,
  })
  engines.set(baseFontWeight, engine)
  return engine
}

const isInline = ({ type }: TNode) => type === 'text' || type === 'phrasing'

const hasWords = (node: TNode): boolean =>
  node.type === 'text' ? /\S/.test(node.data) : node.children.some(hasWords)

/**
 * Blocks become lines of one text, since only a text as a whole can be cut after so many lines. Where it is cut, empty
 * paragraphs and pictures take none of the lines.
 */
function flatten(node: TNode, isCut: boolean): ReactNode {
  if (node.tagName === 'br') return '\n'
  const { nativeTextFlow, nativeTextRet } = node.styles
  const places = countItems(node)
  const getMark = (item: TNode) => {
    if (!places.has(item)) return ''
    return node.tagName === 'ol' ? `${places.get(item)}. ` : '• '
  }
  const children = isCut ? node.children.filter(child => isInline(child) || hasWords(child)) : node.children
  const content =
    node.type === 'text'
      ? node.data
      : children.map((child, index) => (
          <Fragment key={index}>
            {index > 0 && !(isInline(child) && isInline(node)) && '\n'}
            {getMark(child)}
            {flatten(child, isCut)}
          </Fragment>
        ))
  const isLink = node.tagName === 'a'
  return (
    <Text
      style={[nativeTextFlow, nativeTextRet]}
      accessibilityRole={isLink ? 'link' : undefined}
      onPress={isLink ? () => openLink(node.attributes) : undefined}
    >
      {content}
    </Text>
  )
}

interface CompactTextProps {
  html: string
  baseFontWeight: FontWeightName
  numberOfLines: number | null
}

export default function CompactText({ html, baseFontWeight, numberOfLines }: CompactTextProps) {
  const isCut = numberOfLines !== null
  const text = useMemo(
    () => flatten(getEngine(baseFontWeight).buildTTree(html), isCut),
    [baseFontWeight, html, isCut],
  )
  return <Text numberOfLines={numberOfLines ?? undefined}>{text}</Text>
}
