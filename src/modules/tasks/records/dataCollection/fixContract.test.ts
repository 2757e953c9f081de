/*
 * Checks how typed contract values become what is sent: amounts in hundredths, cleared selectors
 * as null, and unseen or custom fields left out.
 */
import { toContractChanges } from './fixContract'

test.each([
  [
    { workingHours: '37.5', maximumWeeklyHours: '' },
    { workingHours: 3750, maximumWeeklyHours: 0 },
  ],
  [{ workingHours: '37,33', maxLegalYearlyHours: null }, { workingHours: 3733 }],
  [{ workingHours: '10 12' }, { workingHours: '10 12' }], // for the platform to refuse
  [{ workingHours: '0,050' }, { workingHours: 5 }],
  [{ salaryAmount: '1234.567' }, { salaryAmount: 123_457 }],
  [{ salaryAmount: '0' }, { salaryAmount: 0 }],
  [{ salaryAmount: null, jobTitle: undefined }, {}], // which this person may not see
  [
    { jobCatalogLevelId: '', jobTitle: '' },
    { jobCatalogLevelId: null, jobTitle: '' },
  ],
  [{ 12: 'Bread', 15: '3', jobCatalogRoleId: 4, startsOn: '2026-01-01' }, { startsOn: '2026-01-01' }],
])('a form that holds %j sends %j', (values, sent) => {
  // `toEqual` takes a key that holds undefined for a missing one, but not a key that holds null,
  // so a null that slipped through would fail.
  expect(toContractChanges(values)).toEqual(sent)
})
