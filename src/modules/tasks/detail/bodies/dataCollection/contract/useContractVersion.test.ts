/*
 * Checks which version of a contract a correction is about on a given day, with one row per case:
 * today, the effective days in list order, and the expected id.
 */
import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'

import { selectContractVersion } from './useContractVersion'

const version = (id: number, effectiveOn: string) => ({ id, effectiveOn }) as ContractVersionDetailFragment

test.each([
  ['the one in force', '2024-03-10', ['2024-06-01', '2024-01-01'], 2],
  ['one that begins today', '2024-06-01', ['2024-01-01', '2024-06-01'], 2],
  ['the first to come', '2024-03-10', ['2024-12-01', '2024-09-01', '2024-09-01'], 2],
  ['of two on one day the later in the list', '2024-03-10', ['2024-01-01', '2024-01-01'], 2],
  ['nothing', '2024-03-10', [], undefined],
])('a correction is about %s', (_, today, days, id) => {
  // Ids count from 1 in list order, so 2 means the second day of the row. That tells versions of
  // the same day apart: the earlier in the list is expected among those to come, the later among
  // those in force.
  const versions = days.map((day, index) => version(index + 1, day))
  expect(selectContractVersion(versions, today)?.id).toBe(id)
})
