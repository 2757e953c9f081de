import type { Page } from 'playwright-core'

import { journey } from './harness'
import { expenseFormOf } from './harness/expenseForm'
import { leaveSheets, pressOnSheet, sheetButton } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { until } from './harness/until'

const IN_MAY = { now: new Date('2026-05-20T09:00:00+02:00') }

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).last()

const tapNotification = (page: Page, url: string) =>
  page.evaluate(
    address => window.__device?.tapNotification({ identifier: address, data: { url: address } }),
    url,
  )

journey('what a notification opens lies over pages and sheets', async walk => {
  const { page } = walk
  await walk.signIn('manager')
  await openSettings(page)
  await button(page, 'New at Quorvelle').click()
  await page.getByText('Trips are two places now').last().click()
  await page.getByText('Never press this.').waitFor()

  await tapNotification(page, 'inbox')
  await heading(page, 'Inbox').click({ trial: true })
  expect(new URL(page.url()).pathname).toBe('/')
  await button(page, 'Back').click()

  await page.getByRole('tab', { name: 'Expenses' }).click()
  await page.getByRole('button', { name: 'Add', exact: true }).click()
  await sheetButton(page, 'Regular expense').waitFor()
  await tapNotification(page, 'inbox?again')
  await heading(page, 'Inbox').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await heading(page, 'Inbox').click({ trial: true })
})

journey(
  'a late answer leaves the expense alone that a notification has opened meanwhile',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    await form.addExpense()
    await sheetButton(page, 'Take a picture').waitFor()
    await leaveSheets(page)
    await page.getByLabel('Vendor name').fill('Bar Sol')
    await form.chooseToday()
    await form.choose('Category', 'Meals')
    await form.write('Doc. total amount', '12,50')
    await platform.next({ path: '/expenses/expensables', method: 'POST', delay: 5000 })
    await button(page, 'Next').click()
    await pressOnSheet(sheetButton(page, 'Save'))
    await until(page, 'the expense is on its way', async () =>
      Boolean((await platform.requests('POST /expenses/expensables')).length),
    )
    const answer = page.waitForResponse(
      response => response.request().method() === 'POST' && response.url().endsWith('/expenses/expensables'),
    )
    await tapNotification(page, 'expenses/2141')
    await heading(page, 'Expense details').waitFor()
    await answer
    await page.waitForTimeout(1000) // as long as a form needs to close
    await heading(page, 'Expense details').click({ trial: true })
  },
  IN_MAY,
)
