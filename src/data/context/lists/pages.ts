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

export const hasMoreAfterFirst = ({ pageInfo }: Connection<unknown> = {}, itemCount: number) =>
  pageInfo ? Boolean(pageInfo.hasNextPage || pageInfo.hasPreviousPage) : itemCount > 0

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
  const isOnFirst = (item: Item | undefined) => item !== undefined && ids.has(item.id)

  const hasMovedUp = isOnFirst(further.items[0])
  const lastKept = further.firstItems.findLastIndex(isOnFirst)
  if (!hasMovedUp && lastKept === -1) return undefined
  const pushedOff = hasMovedUp ? [] : further.firstItems.slice(lastKept + 1)
  return withoutRepeats([...first, ...pushedOff, ...further.items])
}
