/*
 * Turns stored posts into what a caller gets to see: the list for the caller's own company, the
 * reactions under a post, and the address of its cover. The functions take the call and look up
 * state through it, so names and files are found by id at that moment. Lists are filtered and
 * sorted here and then cut into pages by the shared connection helper.
 */
import { DateTime } from 'luxon'
import { connection, type Paging } from '../../core/connection'
import type { Call } from '../../core/domain'
import { describeFile } from '../files/state'
import { fullName } from '../people/records'
import { people } from '../people/state'
import type { Post, Reaction } from './records'
import { posts } from './state'

/**
 * A filter that is null, undefined or empty filters nothing. Only the field "startsAt" and the
 * order "asc" change the sorting; other values leave the latest published first.
 */
export interface PostQuery extends Paging {
  ids?: number[] | null
  groups?: number[] | null
  types?: string[] | null
  from?: string | null
  until?: string | null
  startsFrom?: string | null
  startsUntil?: string | null
  sortOrder?: { field: string; order: string } | null
  truncateDescription?: boolean | null
}

const SHORT = 140

/** Lists get the beginning of a text, without its form. */
function shorten(html: string) {
  // Tags become spaces, not nothing, or the last word of one paragraph would stick to the first of
  // the next.
  const words = html
    .replace(/<[^>]*>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()
  // The limit counts the text without tags. With 140 characters or fewer the original HTML goes
  // back, markup included.
  return words.length > SHORT ? `<p>${words.slice(0, SHORT).trim()}...</p>` : html
}

/** Whether a moment lies in a span of days, both included. */
const isWithin = (moment: string | null, from?: string | null, until?: string | null) => {
  // ISO days sort as plain text, so no parsing is needed. A missing moment becomes '', which is
  // below every day and fails a lower limit by itself; the upper limit has to rule it out
  // expressly.
  const day = moment?.slice(0, 10) ?? ''
  return (!from || day >= from.slice(0, 10)) && (!until || (day !== '' && day <= until.slice(0, 10)))
}

/**
 * An empty list means "no wish", not "nothing". Once groups are asked for, posts without a group
 * drop out, as null is not in a list of numbers.
 */
const isOneOf = <T>(wanted: readonly T[] | null | undefined, value: T) =>
  !wanted?.length || wanted.includes(value)

export const companyPosts = (call: Call) =>
  posts(call).all.filter(({ company_id }) => company_id === call.me.company.id)

export function listPosts(call: Call, query: PostQuery) {
  const momentOf = (post: Post) =>
    query.sortOrder?.field === 'startsAt' ? post.starts_at : post.published_at
  const found = companyPosts(call)
    .filter(
      post =>
        isOneOf(query.ids, post.id) &&
        isOneOf<number | null>(query.groups, post.group_id) &&
        isOneOf<string>(query.types, post.type) &&
        isWithin(post.published_at, query.from, query.until) &&
        isWithin(post.starts_at, query.startsFrom, query.startsUntil),
    )
    .sort((a, b) => toMillis(momentOf(b)) - toMillis(momentOf(a)))
  // The sort puts the latest first, and turning the list round also turns round posts of the same
  // moment.
  if (query.sortOrder?.order === 'asc') found.reverse()
  return connection(
    found.map(post => ({
      ...post,
      description:
        query.truncateDescription && post.description ? shorten(post.description) : post.description,
    })),
    query,
  )
}

/**
 * A missing start counts as 1970: such posts come last when sorted by start, and first with "asc".
 */
const toMillis = (moment: string | null) => (moment ? DateTime.fromISO(moment).toMillis() : 0)

/**
 * Keeps the order of the table, on which the grouping by first use depends.
 */
export const reactionsTo = (call: Call, { id }: Post) =>
  posts(call).reactions.filter(({ post_id }) => post_id === id)

/** The reactions by emoji, in the order in which the emojis were first used. */
export function groupReactions(call: Call, post: Post) {
  const byCode = new Map<string, Reaction[]>()
  for (const reaction of reactionsTo(call, post)) {
    // Setting a key that is already there doesn't move it in a Map: clap, heart, clap gives clap
    // with 2, then heart with 1.
    byCode.set(reaction.code, [...(byCode.get(reaction.code) ?? []), reaction])
  }
  return [...byCode].map(([code, all]) => ({
    code,
    count: all.length,
    post_id: post.id,
    supporters: all.map(({ id, author_id }) => {
      // Somebody whose access can't be found still counts as a supporter, only without a name.
      const access = people(call).accesses.get(author_id)
      return { id, access_id: author_id, full_name: access ? fullName(access) : null }
    }),
  }))
}

/** A video is recognised by how its address ends. */
export function coverOf(call: Call, { cover_file_id }: Post) {
  const cover = cover_file_id === null ? null : describeFile(call, cover_file_id)
  if (!cover) return null
  // The name goes last so that the address ends in the file's extension. Joining with "&" presumes
  // that the address already has a query.
  return cover.content_type.startsWith('video/') ? `${cover.url}&filename=${cover.filename}` : cover.url
}
