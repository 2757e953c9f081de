interface Paging {
  first?: number | null
  after?: string | null
  last?: number | null
  before?: string | null
  /** Counted from 1, with `first` as the size of a page. */
  offsetPage?: number | null
}

/** A part of a list in the form of the schema's connections. A record's cursor is its id. */
export function connection<T extends { id: number | string }>(all: T[], paging: Paging = {}) {
  const { first, after, last, before, offsetPage } = paging
  const cursorAt = (cursor: string | null | undefined) => all.findIndex(({ id }) => String(id) === cursor)
  let start = offsetPage && first ? (offsetPage - 1) * first : cursorAt(after) + 1
  let end = cursorAt(before) === -1 ? all.length : cursorAt(before)
  if (first) end = Math.min(end, start + first)
  if (last) start = Math.max(start, end - last)
  const nodes = all.slice(start, end)
  const cursorOf = (node: T | undefined) => (node ? String(node.id) : null)
  return {
    nodes,
    edges: nodes.map(node => ({ node, cursor: cursorOf(node) })),
    totalCount: all.length,
    pageInfo: {
      startCursor: cursorOf(nodes[0]),
      endCursor: cursorOf(nodes.at(-1)),
      hasPreviousPage: start > 0,
      hasNextPage: end < all.length,
    },
  }
}
