import { render, renderNodeRule } from 'datocms-structured-text-to-html-string'

interface Node {
  type?: string
  url?: string
  value?: unknown
  children?: Node[]
}

/** Records that an article embeds or leads to never come with it. What encloses words leaves them. */
const isWithoutRecord = ({ type = '' }: Node) =>
  ['block', 'inlineBlock', 'inlineItem', 'itemLink'].includes(type)
const isUnsafeLink = ({ type, url = '' }: Node) => type === 'link' && !/^(https?|mailto|tel):/i.test(url)

const wordsAlone = renderNodeRule(
  (node): node is never => isWithoutRecord(node) || isUnsafeLink(node),
  ({ adapter, children }) => adapter.renderFragment([children ?? []].flat()),
)

/** Every item of a list holds a paragraph, whose margins would tear the list apart. */
const plainItem = renderNodeRule(
  (node): node is never => node.type === 'paragraph',
  ({ adapter, children, ancestors, key }) =>
    ancestors[0]?.type === 'listItem'
      ? adapter.renderFragment([children ?? []].flat())
      : adapter.renderNode('p', { key }, ...[children ?? []].flat()),
)

/** An article as HTML, or nothing when it can't be read. */
export function toHtml(content: string): string | undefined {
  try {
    const article = JSON.parse(content)
    const root: Node | undefined = article.value.document
    const opening = root?.children?.[0]?.children?.[0]?.value
    if (typeof opening !== 'string' || !opening) return undefined
    return render(article, { customNodeRules: [wordsAlone, plainItem] }) ?? undefined
  } catch {
    return undefined // no JSON, or a kind of node that is newer than this app
  }
}
