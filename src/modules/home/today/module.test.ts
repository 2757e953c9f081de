/*
 * Fakes the clock at nine in the morning of 5 December 2026, in local time as the string has no
 * offset, and checks the title per language.
 */
import { setupI18n } from '@/core/i18n'

import { todayWidgetModule } from './module'

const getTitle = () => todayWidgetModule.widgets.find(({ name }) => name === 'Today')?.title?.()

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-05T09:00') }))

test.each([
  ['en', 'Today, December 05'],
  ['de', 'Heute, 05 Dez'],
  ['es', 'Hoy, 05 diciembre'],
])('the title names the day, in %s with the capitals of that language', async (language, title) => {
  await setupI18n(language)
  expect(getTitle()).toBe(title)
})
