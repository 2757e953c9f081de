import type { Page } from 'playwright-core'
import { signIn } from '~/sandbox/testClient'
import { journey, type Journey, type JourneyOptions } from './harness'
import { pressOnSheet, sheetButton } from './harness/sheets'
import { signOut } from './harness/signOut'

const IN_MAY: JourneyOptions = { now: new Date('2026-05-20T10:00:00Z') }

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

async function openExpenses({ open, page, signIn: enter }: Journey, person: string) {
  await open('/expenses')
  await enter(person)
  await button(page, 'May').waitFor()
}

async function chooseMonth(page: Page, from: string, to: string) {
  await button(page, from).click()
  await pressOnSheet(sheetButton(page, to))
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

journey(
  'months are walked through by tab and by section, over one that is late and one that fails',
  async walk => {
    const { page, platform } = walk
    const spender = await signIn(platform.url, 'spender')
    const countIn = async (from: string, to: string) =>
      (await spender.get(`/expenses/expensables?from=${from}&to=${to}&include_manual_drafts=true`)).body
        .length

    await openExpenses(walk, 'spender')
    await tab(page, `Expenses (${await countIn('2026-05-01', '2026-05-31')})`).waitFor()
    await heading(page, 'To do').waitFor()
    await button(page, 'Café Comercial Draft €12.4 05/20/2026').waitFor()
    await button(page, 'Ferrocarriles del Norte Pending €86.3 05/15/2026').waitFor()

    await platform.forgetRequests()
    await platform.next({ operation: 'GetExpensables', status: 500 })
    await button(page, /^Café Comercial/).click()
    await button(page, 'Try again').click()
    await page.getByLabel('Vendor name').waitFor()
    await button(page, 'Back').click()
    await tab(page, 'Groups (9)').click()
    await button(page, 'Flour suppliers in Zamora Draft €201.8').waitFor()
    const reloads = (await platform.requests('GET /expenses/expensables')).filter(({ query }) => query.from)
    expect(reloads).toEqual([]) // the month is as it was left

    await chooseMonth(page, 'May', 'April')
    await button(page, /^Oven repair course Paid €79.2/).waitFor()
    expect(await button(page, /^Flour suppliers/).count()).toBe(0)
    await tab(page, `Expenses (${await countIn('2026-04-01', '2026-04-30')})`).click()
    expect(await heading(page, 'Sent').count()).toBe(0)
    await heading(page, 'Done').waitFor()

    await platform.next({ path: '/expenses/expensables', delay: 4000 })
    await chooseMonth(page, 'April', 'May')
    await chooseMonth(page, 'May', 'March')
    await page.getByText('No expenses in this period').waitFor()
    await page.waitForTimeout(4000) // by then, the late answer is there
    await page.getByText('No expenses in this period').waitFor()

    await platform.next({ path: '/expenses/expensables', status: 500 })
    await chooseMonth(page, 'March', 'April')
    await page.getByText('Something went wrong').waitFor()
    expect(await page.getByText('No expenses in this period').count()).toBe(0)
    await button(page, 'Try again').click()
    await button(page, /^Hotel Miramar Approved €284/).waitFor()
  },
  IN_MAY,
)

journey(
  'everybody is offered to add what the platform would take from them',
  async walk => {
    const { page, platform } = walk
    await openExpenses(walk, 'onlooker')
    await button(page, /^Café Comercial/).waitFor()
    expect(await button(page, 'Add').count()).toBe(0)

    platform.expectRefusal('/graphql') // of a question that is still on its way when the session ends
    await signOut(page)
    await page.getByLabel('Email address').waitFor()
    await walk.signIn('pioneer') // whose company has no groups
    await tab(page, 'Expenses').click()
    await button(page, /^Café Comercial/).waitFor()
    expect(await page.getByRole('tab', { name: /Groups/ }).count()).toBe(0)
    await button(page, 'Add').click()
    await pressOnSheet(button(page, 'Regular expense'))
    await heading(page, 'Add new expense').waitFor()
  },
  IN_MAY,
)
