import { useMemo } from 'react'

import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'

import { toHtml } from './articleHtml'

/** An article as its editors wrote it. One that can't be read is left out. */
export function StructuredText({ content }: { content: string }) {
  const html = useMemo(() => toHtml(content), [content])
  return html ? <DescriptionHTML description={html} /> : null
}
