import { render, renderNodeRule } from 'datocms-structured-text-to-html-string'

interface Node {
  type?: string
  url?: string
  value?: unknown
  attribution?: string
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

/** The text editors' own class for it, which the app draws like every other quote. */
const QUOTE = { class: 'md-block-blockquote' }

/**
 * Items of a list and quotes hold paragraphs of their own. An item's margins would tear the list apart; of a quote only
 * the paragraphs are left.
 */
const paragraph = renderNodeRule(
  (node): node is never => node.type === 'paragraph',
  ({ adapter, children, ancestors, key }) => {
    const words = [children ?? []].flat()
    const around = ancestors[0]?.type
    if (around === 'listItem') return adapter.renderFragment(words)
    return adapter.renderNode('p', { key, ...(around === 'blockquote' && QUOTE) }, ...words)
  },
)
const quote = renderNodeRule(
  (node): node is never => node.type === 'blockquote',
  ({ adapter, node, children, key }) => {
    const { attribution }: Node = node
    const said = [children ?? []].flat()
    return adapter.renderFragment(
      attribution ? [...said, adapter.renderNode('p', { key, ...QUOTE }, `— ${attribution}`)] : said,
    )
  },
)

/** An article as HTML, or nothing when it can't be read. */
export function toHtml(content: string): string | undefined {
  try {
    const article = JSON.parse(content)
    const root: Node | undefined = article.value.document
    const opening = root?.children?.[0]?.children?.[0]?.value
    if (typeof opening !== 'string' || !opening) return undefined
    return render(article, { customNodeRules: [wordsAlone, paragraph, quote] }) ?? undefined
  } catch {
    return undefined // no JSON, or a kind of node that is newer than this app
  }
}
