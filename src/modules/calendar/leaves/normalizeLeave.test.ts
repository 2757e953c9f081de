/*
 * Checks the two texts that take some deciding: the range of a leave and the name of its kind,
 * with the real translations.
 */
import { setupI18n } from '@/core/i18n'
import type { BottomSheetLeaveFragment } from '@/data/graphql/generated/fragments/BottomSheetLeave'

import { normalizeLeave } from './normalizeLeave'

/**
 * A one-day leave with neither employee nor kind, so that a test names only what it is about.
 */
const leave = (changes: Partial<BottomSheetLeaveFragment>): BottomSheetLeaveFragment => ({
  id: 1,
  employee: null,
  startOn: '2026-05-20',
  finishOn: '2026-05-20',
  leaveType: null,
  ...changes,
})

test.each([
  ['en', '2026-05-20', '2026-05-20', 'May 20'],
  ['en', '2026-05-20', '2026-06-02', 'May 20 to June 02'],
  ['en', '2026-05-20', null, 'May 20 (Indefinite)'],
  ['de', '2026-05-20', '2026-06-02', '20 Mai bis 02 Jun'],
])('in %s, somebody away from %s to %s reads "%s"', async (language, startOn, finishOn, text) => {
  // The language has to be there first: `normalizeLeave` looks up its texts while it runs.
  await setupI18n(language)
  expect(normalizeLeave(leave({ startOn, finishOn })).rangeTitle).toBe(text)
})

test('a kind of leave has its own name, a known one, or none that the viewer may learn', async () => {
  await setupI18n('en')
  const nameOf = (identifier: string | null, name: string | null) =>
    normalizeLeave(leave({ leaveType: { id: 1, color: 'AA0000', identifier, name } })).type
  // Only a custom kind uses the name it came with, and 'sick' ignores it.
  expect(nameOf('custom', 'moving house')).toEqual({ name: 'Moving house', color: '#AA0000' })
  expect(nameOf('sick', 'a name for the list').name).toBe('Sick leave')
  expect(normalizeLeave(leave({})).type).toEqual({ name: 'Time off', color: '#6AC7CE' })
})
