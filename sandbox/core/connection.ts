import { refuse } from './answer'

export interface Paging {
  first?: number | null
  after?: string | null
  last?: number | null
  before?: string | null
  /** Counted from 1, with `first` as the size of a page. */
  offsetPage?: number | null
}

/** A part of a list in the form of the schema's connections. It takes a field's arguments as they came. */
export function connection<T extends { id: number | string }>(all: T[], paging: Paging = {}) {
  const { first, after, last, before, offsetPage } = paging
  let start = offsetPage && first ? (offsetPage - 1) * first : after ? findPlace(all, after).next : 0
  let end = before ? findPlace(all, before).here : all.length
  if (first) end = Math.min(end, start + first)
  if (last) start = Math.max(start, end - last)
  const nodes = all.slice(start, end)
  const edges = nodes.map((node, index) => ({ node, cursor: `${start + index}:${node.id}` }))
  return {
    nodes,
    edges,
    totalCount: all.length,
    pageInfo: {
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
      hasPreviousPage: start > 0,
      hasNextPage: end < all.length,
    },
  }
}

/**
 * A cursor names a record and its place. Records move while somebody scrolls, so the record counts; when it has gone,
 * the one behind it has moved up to its place.
 */
function findPlace(all: { id: number | string }[], cursor: string) {
  const [, place, id] = /^(\d+):(.+)$/.exec(cursor) ?? refuse(400, `"${cursor}" is no cursor`)
  const here = all.findIndex(record => String(record.id) === id)
  return here === -1 ? { here: Number(place), next: Number(place) } : { here, next: here + 1 }
}
