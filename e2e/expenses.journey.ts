/*
 * Walks through the expenses by month, by tab and by person, with the time set to a day in May
 * 2026. openExpenses and chooseMonth leave the page settled on a known month, from which the
 * journeys go on. A second client session counts what the platform holds or changes it behind the
 * app's back, and the page is then checked for having caught up. Failures and delays are queued on
 * platform before the tap that is to run into them.
 */
import type { Page } from 'playwright-core'
import { GetGroupsDocument, type GetGroupsQuery } from '@/data/graphql/generated/operations/GetGroups'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { signIn } from '~/sandbox/testClient'
import { journey, type Journey, type JourneyOptions } from './harness'
import { expenseFormOf } from './harness/expenseForm'
import { pressOnSheet, sheetButton } from './harness/sheets'
import { signOut } from './harness/signOut'

/**
 * All journeys here start from this moment, so 'May' is the month shown on opening, and April and
 * March are reached by going back.
 */
const IN_MAY: JourneyOptions = { now: new Date('2026-05-20T10:00:00Z') }

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
/**
 * Exact, so that 'Expenses' finds the tab of that name and not one with a count, such as 'Expenses
 * (12)'.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

/**
 * The address is opened before the sign-in, which then has to lead there. signIn is renamed
 * because that name belongs to the client's sign-in in this module.
 */
async function openExpenses({ open, page, signIn: enter }: Journey, person: string) {
  await open('/expenses')
  await enter(person)
  await button(page, 'May').waitFor()
}

/**
 * The button that opens the sheet bears the name of the month on show, so from must be that month.
 * The sheet has to be gone before the next tap, or it could still lie over the page.
 */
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
    // Asks the platform for the number instead of writing it down here. Drafts entered by hand are
    // included because the list shows drafts too.
    const countIn = async (from: string, to: string) =>
      (await spender.get(`/expenses/expensables?from=${from}&to=${to}&include_manual_drafts=true`)).body
        .length

    await openExpenses(walk, 'spender')
    await tab(page, `Expenses (${await countIn('2026-05-01', '2026-05-31')})`).waitFor()
    await heading(page, 'To do').waitFor()
    await button(page, 'Café Comercial Draft €12.4 05/20/2026').waitFor()
    await button(page, 'Ferrocarriles del Norte Pending €86.3 05/15/2026').waitFor()

    // From here on the requests are recorded afresh: going into an expense and back, and over to
    // the groups, must not load the month again.
    await platform.forgetRequests()
    await platform.next({ operation: 'GetExpensables', status: 500 })
    await button(page, /^Café Comercial/).click()
    await button(page, 'Try again').click()
    await page.getByLabel('Vendor name').waitFor()
    await button(page, 'Back').click()
    await tab(page, 'Groups (9)').click()
    await button(page, 'Flour suppliers in Zamora Draft €201.8').waitFor()
    // A from date marks the request for a month; requests without one are left out of the check.
    const reloads = (await platform.requests('GET /expenses/expensables')).filter(({ query }) => query.from)
    expect(reloads).toEqual([]) // the month is as it was left

    await chooseMonth(page, 'May', 'April')
    await button(page, /^Oven repair course Paid €79.2/).waitFor()
    // The groups follow the chosen month as well: this one was there in May and must be absent in
    // April.
    expect(await button(page, /^Flour suppliers/).count()).toBe(0)
    await tab(page, `Expenses (${await countIn('2026-04-01', '2026-04-30')})`).click()
    expect(await heading(page, 'Sent').count()).toBe(0)
    await heading(page, 'Done').waitFor()

    // May is held back for 4 seconds while March is chosen, and must not fill March's list when it
    // comes. The pause below starts after that request, so its 4000 ms end after the delay does;
    // the empty text is looked for before and after.
    await platform.next({ path: '/expenses/expensables', delay: 4000 })
    await chooseMonth(page, 'April', 'May')
    await chooseMonth(page, 'May', 'March')
    await page.getByText('No expenses in this period').waitFor()
    await page.waitForTimeout(4000) // by then, the late answer is there
    await page.getByText('No expenses in this period').waitFor()

    // Limited to GET, so that the expense added below can still be sent, and repeated so that the
    // month keeps failing until clearNext.
    await platform.next({ path: '/expenses/expensables', method: 'GET', status: 500, times: 9 })
    await chooseMonth(page, 'March', 'April')
    await page.getByText('Something went wrong').waitFor()
    // A month that couldn't be loaded must not pass for an empty one.
    expect(await page.getByText('No expenses in this period').count()).toBe(0)

    // What is added now stands there alone, and is not all there was.
    await expenseFormOf(walk).addByHand()
    await page.getByLabel('Vendor name').fill('Bar Sol')
    await button(page, 'Next').click()
    await pressOnSheet(sheetButton(page, 'Save'))
    await button(page, /^Bar Sol Draft/).waitFor()
    // The failures still queued have to go first, or 'Try again' could meet another. Hotel Miramar
    // then shows that the rest of April was fetched, although Bar Sol was already listed.
    await platform.clearNext()
    await button(page, 'Try again').click()
    await button(page, /^Hotel Miramar Approved €284/).waitFor()
  },
  IN_MAY,
)

journey(
  'what was changed or deleted on another phone is so here, too, once it was opened',
  async walk => {
    const { page, platform } = walk
    const other = await signIn(platform.url, 'spender')
    const { body } = await other.get('/expenses/expensables?include_manual_drafts=true')
    const { id } = body.find(
      (expense: { user_merchant: string }) => expense.user_merchant === 'Café Comercial',
    )
    await openExpenses(walk, 'spender')
    await button(page, 'Café Comercial Draft €12.4 05/20/2026').waitFor()
    // The amount is sent in cents: 1550 becomes €15.5 in the row, once the expense has been opened
    // and left again.
    await other.patch(`/expenses/expensables/${id}`, { amount: 1550 })
    await button(page, /^Café Comercial/).click()
    await page.getByLabel('Vendor name').waitFor()
    await button(page, 'Back').click()
    const lunch = button(page, 'Café Comercial Draft €15.5 05/20/2026')
    await lunch.click()
    await page.getByLabel('Vendor name').fill('Café Colonial')
    await other.delete(`/expenses/expensables/${id}`)
    // The expense is deleted while its form is open, so saving it is bound to be refused. That is
    // announced before the Save.
    platform.expectRefusal(`/expenses/expensables/${id}`)
    await button(page, 'Next').click()
    await pressOnSheet(sheetButton(page, 'Save'))
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    // Another row is waited for first, since count() would also give 0 on a list that isn't drawn
    // yet.
    await button(page, /^Ferrocarriles del Norte Pending/).waitFor()
    expect(await lunch.count()).toBe(0)

    await page.getByRole('tab', { name: /^Groups/ }).click()
    await button(page, /^Trade fair Draft/).click()
    await heading(page, 'Trade fair').waitFor()
    await button(page, 'Back').click()
    const { data } = await other.graphql(GetGroupsDocument, { companyId: 1, includeDrafts: true })
    const groups = (data as GetGroupsQuery).expenses?.expensableGroups
    // Shared by the three renames, the later ones putting their own name over this one. The id is
    // looked up once, under the old name, and stays valid after it.
    const change = { name: 'Trade fair in Porto', companyId: 1, files: [], filesIdToRemove: [] }
    const group = groups?.find(({ name }) => name === 'Trade fair')
    await other.graphql(UpdateGroupDocument, { ...change, id: group?.id })
    // The row still has the old name, and opening it brings the new one. The two renames below are
    // noticed in other ways: on the way back from one of the group's expenses, and on returning
    // from Home to the expenses.
    await button(page, /^Trade fair Draft/).click()
    await heading(page, 'Trade fair in Porto').waitFor()
    await button(page, /Draft €/).click()
    await page.getByLabel('Vendor name').waitFor()
    await other.graphql(UpdateGroupDocument, { ...change, name: 'Trade fair in Lisbon', id: group?.id })
    await button(page, 'Back').click()
    await heading(page, 'Trade fair in Lisbon').waitFor()
    await button(page, 'Back').click()
    await button(page, /^Trade fair in Lisbon/).waitFor()

    await tab(page, 'Home').click()
    await other.graphql(UpdateGroupDocument, { ...change, name: 'Trade fair in Braga', id: group?.id })
    await tab(page, 'Expenses').click()
    await button(page, /^Trade fair in Braga/).waitFor()
  },
  IN_MAY,
)

journey(
  'a notification about another expense takes nothing of what was typed',
  async walk => {
    const { page } = walk
    await openExpenses(walk, 'spender')
    await expenseFormOf(walk).addByHand()
    await page.getByLabel('Vendor name').fill('Bar Sol')
    // The callback runs inside the page. If __device were absent the call would do nothing, and
    // the wait for the heading would fail.
    await page.evaluate(() =>
      window.__device?.tapNotification({ identifier: 'paid', data: { url: 'expenses/2141' } }),
    )
    await heading(page, 'Expense details').waitFor()
    // The form stays in the page beneath the details, so the last Back is the one on top.
    await button(page, 'Back').last().click()
    await heading(page, 'Add new expense').waitFor()
    expect(await page.getByLabel('Vendor name').inputValue()).toBe('Bar Sol')
  },
  IN_MAY,
)

journey(
  'everybody is offered to add what the platform would take from them',
  async walk => {
    const { page, platform } = walk
    await openExpenses(walk, 'onlooker')
    await button(page, /^Café Comercial/).waitFor()
    // Looked at after a row has appeared, so that a button which is merely late isn't taken for a
    // missing one.
    expect(await button(page, 'Add').count()).toBe(0)

    platform.expectRefusal('/graphql') // of a question that is still on its way when the session ends
    await signOut(page)
    await page.getByLabel('Email address').waitFor()
    await walk.signIn('pioneer') // whose company has no groups
    await tab(page, 'Expenses').click()
    await button(page, /^Café Comercial/).waitFor()
    expect(await page.getByRole('tab', { name: /Groups/ }).count()).toBe(0)
    // Being without groups must not cost this person the button for a single expense.
    await button(page, 'Add').click()
    await pressOnSheet(button(page, 'Regular expense'))
    await heading(page, 'Add new expense').waitFor()
  },
  IN_MAY,
)
