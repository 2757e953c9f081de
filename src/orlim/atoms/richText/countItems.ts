import type { TNode } from '@native-html/render'

const isList = ({ tagName }: TNode) => tagName === 'ol' || tagName === 'ul'

/** Editors nest a list in an item that holds nothing else, or in no item at all: only those of the inner one have a mark. */
const isMarked = ({ tagName, children }: TNode) =>
  tagName === 'li' && (children.length === 0 || !children.every(isList))

/** The places of a list's items, for those that have a mark. */
export const countItems = ({ children }: TNode): ReadonlyMap<TNode, number> =>
  new Map(children.filter(isMarked).map((item, index) => [item, index + 1]))
