import { useMemo } from 'react'
import { StyleSheet } from 'react-native'

import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { spacing } from '@/orlim/foundations/tokens'

import { toHtml } from './articleHtml'

/** An article as its editors wrote it. One that can't be read is left out. */
export function StructuredText({ content }: { content: string }) {
  const html = useMemo(() => toHtml(content), [content])
  return html ? <DescriptionHTML containerStyle={styles.article} description={html} /> : null
}

const styles = StyleSheet.create({ article: { marginTop: spacing.xs } })
