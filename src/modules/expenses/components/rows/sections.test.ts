/*
 * Checks how `toSections` sorts and divides a list, with the translated titles in their fixed
 * order. Items 2 and 4 share the time 20 and so keep their order, while item 1 has no time, counts
 * as 0 and ends up last. Item 7 is archived and appears nowhere.
 */
import { initializeI18n } from '@/core/i18n'

import { toSections } from './sections'

beforeAll(() => initializeI18n())

test('each section has its newest first, equal days in their order and no date last; other statuses are in none', () => {
  const items = [
    { id: 1, status: 'draft', time: undefined },
    { id: 2, status: 'draft', time: 20 },
    { id: 3, status: 'draft', time: 30 },
    { id: 4, status: 'draft', time: 20 },
    { id: 5, status: 'rejected', time: 10 },
    { id: 6, status: 'in_payroll', time: 40 },
    { id: 7, status: 'archived', time: 50 },
    { id: 8, status: 'uploading', time: undefined },
  ]
  const sections = toSections(items, { status: ({ status }) => status, time: ({ time }) => time })
  expect(sections.map(({ title, items: listed }) => [title, listed.map(({ id }) => id)])).toEqual([
    ['Uploading', [8]],
    ['To do', [3, 2, 4, 1]],
    ['Sent', []],
    ['Done', [6, 5]],
  ])
})
