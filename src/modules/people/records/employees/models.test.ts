/*
 * Checks how EmployeeDetailModel writes birthdays and how it copes with missing values. The
 * localization module is mocked, so each date case sets the phone's language tag before it reads
 * the birthday.
 */
import { getLocales, type Locale } from 'expo-localization'

import { initializeI18n } from '@/core/i18n'
import type { EmployeeDetailFragment } from '@/data/graphql/generated/fragments/EmployeeDetail'

import { EmployeeDetailModel } from './EmployeeDetailModel'

jest.mock('expo-localization')
beforeAll(() => initializeI18n())

/**
 * The cast lets a test name only the fields it is about; others, such as access, are undefined
 * when the constructor reads them.
 */
const describeWith = (more: object) =>
  new EmployeeDetailModel({
    id: 4002,
    firstName: 'Elías',
    lastName: 'Romero',
    ...more,
  } as EmployeeDetailFragment)

test.each([
  ['de-DE', '07.04.1990'],
  ['en-US', '04/07/1990'],
  ['en-GB', '07/04/1990'],
  ['en-GB-u-mu-celsius', '07/04/1990'],
])('a birthday reads as on a phone in %s, whatever language the app speaks', (languageTag, expected) => {
  jest.mocked(getLocales).mockReturnValue([{ languageTag } as Locale])
  expect(describeWith({ birthdayOn: '1990-04-07' }).displayDOB).toBe(expected)
  expect(describeWith({ birthdayOn: null }).displayDOB).toBeUndefined()
})

// Of four memberships two remain, and a gender other than the two known names gets the text for
// undefined.
test('what isn’t known of somebody leaves no gap', () => {
  const teams = [{ name: 'Bakers' }, null, { name: '' }, { name: 'Shop' }]
  const employee = describeWith({ memberships: teams.map((team, id) => ({ id, team })), gender: 'other' })
  expect(employee.displayTeams).toEqual(['Bakers', 'Shop'])
  expect([employee.fullName, employee.email, employee.displayGender]).toEqual(['', '', 'Not defined'])
})
