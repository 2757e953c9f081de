export interface Connection<Node> {
  nodes?: readonly Node[] | null
  /** Each document selects the parts that its list needs. */
  pageInfo?: {
    endCursor?: string | null
    startCursor?: string | null
    hasNextPage?: boolean | null
    hasPreviousPage?: boolean | null
  } | null
  totalCount?: number | null
}

export interface Identified {
  id: number | string
}

/** The pages behind the first one, which the query itself keeps up to date. */
export interface FurtherPages<Item> {
  count: number
  items: Item[]
  /** The first page as it was when the second came. */
  firstItems: Item[]
  cursor: string | undefined
  hasMore: boolean
}

/** Lists that page backwards select the other cursor. */
export const cursorOf = ({ pageInfo }: Connection<unknown> = {}) =>
  pageInfo?.endCursor ?? pageInfo?.startCursor ?? undefined

/** Where the answer doesn't tell, a full page may be followed by another. */
export const hasMoreAfterFirst = ({ nodes, pageInfo }: Connection<unknown> = {}, perPage: number) =>
  pageInfo ? Boolean(pageInfo.hasNextPage || pageInfo.hasPreviousPage) : nodes?.length === perPage

function withoutRepeats<Item extends Identified>(items: Item[]) {
  const seen = new Set<Identified['id']>()
  return items.filter(({ id }) => !seen.has(id) && seen.add(id))
}

/**
 * Joins the first page, as it is now, with the pages loaded behind it. Rows that newer ones have pushed off the
 * first page stay; rows that are gone from it go. Nothing comes back when the first page has moved on so far that
 * the others no longer join it: the list then starts over.
 */
export function joinPages<Item extends Identified>(first: Item[], further: FurtherPages<Item>) {
  const ids = new Set(first.map(({ id }) => id))
  const lastKept = further.firstItems.findLastIndex(({ id }) => ids.has(id))
  if (lastKept === -1) return undefined

  // When rows are gone, the others move up and the second page's first row comes next. Seen anywhere else on the
  // first page, it was only put there, and has pushed rows off like a new one.
  const next = first[first.findIndex(({ id }) => id === further.firstItems[lastKept]?.id) + 1]
  const hasMovedUp = next !== undefined && next.id === further.items[0]?.id
  const pushedOff = hasMovedUp ? [] : further.firstItems.slice(lastKept + 1)
  return withoutRepeats([...first, ...pushedOff, ...further.items])
}
