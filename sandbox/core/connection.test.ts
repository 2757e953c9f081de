/*
 * Checks paging with lists of single letters, so that pages read as text. It covers scrolling on
 * while the list changes, reading from the end, and numbered pages.
 */
import { connection } from './connection'

const list = (text: string) => Array.from(text, id => ({ id }))
const ids = ({ nodes }: { nodes: { id: string }[] }) => nodes.map(({ id }) => id).join('')

test.each([
  ['nobody moves', 'abcdefg', 'abc|def|g'],
  ['somebody joins at the top', 'xabcdefg', 'abc|def|g'],
  ['the last one that was seen goes', 'abdefg', 'abc|def|g'],
])('scrolling down meets everybody once while %s', (_what, later, pages) => {
  let page = connection(list('abcdefg'), { first: 3 })
  const seen = [ids(page)]
  while (page.pageInfo.hasNextPage) {
    // The first cursor is `2:c`. With `c` gone, place 2 holds `d`, and the next page is still
    // `def`.
    page = connection(list(later), { first: 3, after: page.pageInfo.endCursor })
    seen.push(ids(page))
  }
  expect(seen.join('|')).toBe(pages)
})

test('a list is also read from its end, and page by page', () => {
  const all = list('abcdefg')
  const newest = connection(all, { last: 3 })
  const older = connection(all, { last: 3, before: newest.pageInfo.startCursor })
  expect([ids(newest), ids(older), older.pageInfo.hasPreviousPage]).toEqual(['efg', 'bcd', true])
  // Page 3 starts at (3 - 1) × 3 = 6, the last letter; page 4 would start at 9 and is empty.
  expect(ids(connection(all, { first: 3, offsetPage: 3 }))).toBe('g')
  expect(connection(all, { first: 3, offsetPage: 4 })).toMatchObject({ nodes: [], totalCount: 7 })
})
