/** The content service's form of an article: a tree of nodes, here as short as the text that it holds. */
type Node = Record<string, unknown> & { type: string }
type Words = string | Node

export const words = (value: string, ...marks: string[]): Node => ({ type: 'span', value, marks })
const asNodes = (children: Words[]) =>
  children.map(child => (typeof child === 'string' ? words(child) : child))

export const paragraph = (...children: Words[]): Node => ({ type: 'paragraph', children: asNodes(children) })
export const heading = (level: number, value: string): Node => ({
  type: 'heading',
  level,
  children: [words(value)],
})

/** An item may hold a list of its own. */
export const list = (style: 'bulleted' | 'numbered', ...items: (string | Node[])[]): Node => ({
  type: 'list',
  style,
  children: items.map(item => ({
    type: 'listItem',
    children: typeof item === 'string' ? [paragraph(item)] : item,
  })),
})
export const quote = (value: string, attribution?: string): Node => ({
  type: 'blockquote',
  attribution,
  children: [paragraph(value)],
})
export const link = (url: string, value: string): Node => ({ type: 'link', url, children: [words(value)] })

export const article = (...children: Node[]) =>
  JSON.stringify({ value: { schema: 'dast', document: { type: 'root', children } }, blocks: [], links: [] })
