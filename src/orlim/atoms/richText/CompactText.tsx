import { buildTREFromConfig, type TNode } from '@native-html/render'
import { Fragment, type ReactNode, useMemo } from 'react'
import { Text } from 'react-native'

import type { FontWeightName } from '@/orlim/foundations/classicTheme'

import { openLink } from './openLink'
import { engineSettings, useStyles } from './useStyles'

const isInline = ({ type }: TNode) => type === 'text' || type === 'phrasing'

const getMarker = ({ tagName, parent, nodeIndex }: TNode) =>
  tagName !== 'li' ? '' : parent?.tagName === 'ol' ? `${nodeIndex + 1}. ` : '• '

/** Blocks become lines of one text, since only a text as a whole can be cut after so many lines. */
function flatten(node: TNode): ReactNode {
  if (node.tagName === 'br') return '\n'
  const { nativeTextFlow, nativeTextRet } = node.styles
  const content =
    node.type === 'text'
      ? node.data
      : node.children.map((child, index) => (
          <Fragment key={index}>
            {index > 0 && !(isInline(child) && isInline(node)) && '\n'}
            {getMarker(child)}
            {flatten(child)}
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
  const { baseText, tagsStyles, HTMLClassesStyles } = useStyles({ baseFontWeight, compact: true })
  const engine = useMemo(
    () =>
      buildTREFromConfig({
        ...engineSettings,
        baseStyle: baseText,
        tagsStyles,
        classesStyles: HTMLClassesStyles,
      }),
    [baseText, tagsStyles, HTMLClassesStyles],
  )
  const text = useMemo(() => flatten(engine.buildTTree(html)), [engine, html])
  return <Text numberOfLines={numberOfLines ?? undefined}>{text}</Text>
}
