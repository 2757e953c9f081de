import { readdirSync } from 'node:fs'
import { join } from 'node:path'

import { ROUTES } from '@/core/navigation'

import { getTabs, moreItem } from './getTabs'

const modules = join(__dirname, '../../modules')

/** What stands in a stack of its own kind, or is only a name by now. */
const withoutTable = [
  // before the tabs, and over them
  ROUTES.authLoadingScreen,
  ROUTES.loginScreen,
  ROUTES.passwordExpiredLoginScreen,
  ROUTES.mfaLoginScreen,
  ROUTES.samlLoginScreen,
  ROUTES.demo,
  ROUTES.demoStart,
  ROUTES.demoEnd,
  ROUTES.bottomNavigatorScreen,
  ROUTES.previewModal,
  ROUTES.employeeShow,
  ROUTES.esignatureSignDocument,
  ROUTES.webApp,
  // home, and stacks of one screen
  ROUTES.home,
  ROUTES.onboarding,
  ROUTES.employees,
  ROUTES.calendar,
  ROUTES.goals,
  // sheets, pages with an address and parts of a screen
  ROUTES.clockInBaseScreen,
  ROUTES.clockInShiftViewFormShiftFormSection,
  ROUTES.contracts,
  ROUTES.discover,
  ROUTES.expensePreviewscreen,
  ROUTES.surveysScreen,
  ROUTES.walletModal,
  ROUTES.welcomeSpaceScreen,
]

test('no name is without a screen: each stands in the table of a feature, or among these', () => {
  const tables = readdirSync(modules, { recursive: true, encoding: 'utf8' })
    .filter(file => /^[^/]+\/screens\.tsx?$/.test(file))
    .flatMap(file => Object.values<object>(jest.requireActual(join(modules, file))))
  const tabs = [...getTabs(), moreItem].map(({ name }) => name)
  const held = new Set([...tabs, ...tables.flatMap(table => Object.keys(table))])
  const missing = Object.values(ROUTES).filter(name => !held.has(name))
  expect(new Set(missing)).toEqual(new Set(withoutTable))
})
