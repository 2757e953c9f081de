/*
 * Lets an employee ask for a swap on the page while the teammate and the manager decide over the
 * platform's own calls, and checks what the page shows afterwards. shiftsOf bundles the presses: a
 * shift is opened from the table, askFor goes on from its open sheet up to the confirmation, and
 * told waits for the message, which is left to the journey because the outcome differs. The later
 * journeys lose, empty or hold back answers and count the requests that reached the platform.
 */
import type { Page } from 'playwright-core'
import { decide, signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { leaveSheets, pressOnSheet } from './harness/sheets'
import { signOut } from './harness/signOut'

/** The shifts as somebody reads and swaps them. */
const shiftsOf = (page: Page) => {
  // Hidden matches are left out, so a count of 0 below speaks of what can be seen.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true })
  return {
    button,
    async openTable() {
      await page.getByRole('tab', { name: 'Shifts' }).click()
      await page.getByRole('button', { name: 'Ok', exact: true }).click() // on turning the phone
    },
    async openShift(name: RegExp) {
      await button(name).click()
      await page.getByRole('dialog').waitFor()
    },
    async askFor(day: string, teammate: string, reason: string) {
      await pressOnSheet(button('Request shift swap'))
      await page.getByRole('dialog').waitFor({ state: 'detached' })
      // Exact, because “22” would otherwise match inside longer texts as well.
      await page.getByText(day, { exact: true }).filter({ visible: true }).first().click()
      await button('Filter').click()
      await page.getByRole('dialog').getByLabel('Search').fill(teammate)
      await pressOnSheet(page.getByRole('checkbox', { name: teammate }))
      await pressOnSheet(button('Select teammate'))
      await page.getByRole('dialog').waitFor({ state: 'detached' })
      // A capitalised word followed by a time, as in “Morning 08:00”. The press fails if more than
      // one visible button fits.
      await button(/^[A-Z][a-z]+ \d\d:\d\d/).click()
      await page.getByLabel('Reason').fill(reason)
      await button('Confirm swap request').click()
    },
    told: (text: string) => page.getByRole('alert').getByText(text).waitFor(),
  }
}

const MINE = /^Elías Romero, Thursday 21/

journey(
  'a teammate and a manager agree to a swap, and the shifts have changed hands',
  async ({ page, platform, signIn: enter }) => {
    const { button, ...shifts } = shiftsOf(page)
    await enter('employee')
    await shifts.openTable()
    await shifts.openShift(MINE)
    await shifts.askFor('22', 'Hugo Beltrán', 'A wedding')
    await shifts.told('Swap request sent!')

    // “requests” answers here as the teammate: the sheet then says that Hugo has approved and that
    // Marta has yet to.
    await decide(await signIn(platform.url, 'requests'), 'approve', 'Elías')
    await shifts.openShift(MINE)
    await pressOnSheet(button('Swap approval pending'))
    await page.getByText('Hugo approved the swap').waitFor()
    await page.getByText('Marta approval pending').waitFor()
    await leaveSheets(page)

    await decide(await signIn(platform.url, 'manager'), 'approve', 'Elías')
    await shifts.openShift(MINE) // as the table knows it
    await page.getByRole('dialog').getByText('Hugo Beltrán').waitFor()
    expect(await button('Request shift swap').count()).toBe(0)
    await leaveSheets(page)
    // nth counts from 0, so this waits for a second shift of his on that day, the one gained by
    // the swap. Once it is there the table has been renewed, and the count that follows isn't
    // taken too early.
    await button(/^Elías Romero, Friday 22/)
      .nth(1)
      .waitFor()
    expect(await button(MINE).count()).toBe(0)
  },
  MORNING,
)

journey(
  'a swap is refused by the platform, called off, and declined',
  async ({ page, platform, signIn: enter }) => {
    const { button, ...shifts } = shiftsOf(page)
    await enter('employee')
    await shifts.openTable()

    await platform.next({ operation: 'CreateSwapShift', errors: [{ type: 'invalid', message: 'Not now' }] })
    await shifts.openShift(MINE)
    await shifts.askFor('22', 'Hugo Beltrán', 'A wedding')
    await shifts.told('Failed to send swap request')
    expect(await page.getByLabel('Reason').inputValue()).toBe('A wedding')
    await button('Confirm swap request').click()
    await shifts.told('Swap request sent!')

    await shifts.openShift(MINE)
    await pressOnSheet(button('Swap approval pending'))
    await pressOnSheet(button('Cancel swap request'))
    await shifts.told('Swap request canceled')
    // The sheet is still open after the cancellation and offers the swap again, which is why no
    // openShift comes before this.
    await shifts.askFor('22', 'Hugo Beltrán', 'A funeral')
    await shifts.told('Swap request sent!')

    await decide(await signIn(platform.url, 'requests'), 'reject', 'Elías')
    await shifts.openShift(MINE)
    // Waited for first, so that the missing “pending” button isn't judged on a sheet that is still
    // loading.
    await button('Request shift swap').waitFor()
    expect(await button('Swap approval pending').count()).toBe(0)
    await shifts.askFor('22', 'Hugo Beltrán', 'A birthday')
    await shifts.told('Swap request sent!')
  },
  MORNING,
)

journey(
  'a swap is requested and called off once, whatever becomes of the answers, and its sheet waits for no silent line',
  async ({ page, platform, signIn: enter }) => {
    const { button, ...shifts } = shiftsOf(page)
    await enter('employee')
    await shifts.openTable()
    await platform.loseAnswer('ShiftManagementContextlessPolicies', 2) // it tells who may swap at all
    await shifts.openShift(MINE)
    await pressOnSheet(button('Try again'))
    await platform.loseAnswer('CreateSwapShift')
    await shifts.askFor('22', 'Hugo Beltrán', 'A wedding')
    await shifts.told('Swap request sent!')

    await platform.loseAnswer('DeleteSwapShift')
    await shifts.openShift(MINE)
    await pressOnSheet(button('Swap approval pending'))
    await pressOnSheet(button('Cancel swap request'))
    await shifts.told('Swap request canceled')
    // An answer that lacks the request is none: it may have been made.
    await page.route('**/graphql', async route => {
      if (!route.request().postData()?.includes('CreateSwapShift')) return route.fallback()
      const response = await route.fetch()
      // The platform does make the request; its answer alone is changed. The pattern ends at the
      // first closing brace, so {"swapShift":{"id":"7"}} becomes {"swapShift":null}.
      const body = (await response.text()).replace(/"swapShift":\{[^}]*\}/, '"swapShift":null')
      await route.fulfill({ response, body })
    })
    await shifts.askFor('22', 'Hugo Beltrán', 'A funeral')
    await shifts.told('Swap request sent!')
    await page.unroute('**/graphql')
    // One request for the wedding and one for the funeral; a repeat after either spoilt answer
    // would make it three.
    expect(await platform.requests('CreateSwapShift')).toHaveLength(2)
    await signOut(page)

    await platform.keepSilent('SwapShifts', 2)
    await platform.keepSilent('EmployeeDetailByAccess', 2)
    await enter('requests')
    await button('Inbox').first().click()
    await button(/^Elías Romero asks to swap a shift/).click()
    await page.getByRole('dialog').waitFor()
    // Moves the page's clock on by 20 seconds instead of waiting them out, by which time the sheet
    // must have given up and offer another try.
    await page.clock.fastForward(20_000)
    await button('Try again').waitFor()
    // Comes before the retry, or what is left of the silence could swallow that as well.
    await platform.clearNext()
    await pressOnSheet(button('Try again'))
    await page.getByText('A funeral').waitFor()
  },
  MORNING,
)

journey(
  'a swap whose answer came while somebody looked at the teammate is not offered again',
  async ({ page, platform, signIn: enter }) => {
    const { button, ...shifts } = shiftsOf(page)
    await enter('employee')
    await shifts.openTable()
    await shifts.openShift(MINE)
    await platform.keepSilent('CreateSwapShift')
    await shifts.askFor('22', 'Hugo Beltrán', 'A wedding')
    await button(/^Hugo Beltrán/).click()
    await page.getByRole('heading', { name: 'Hugo Beltrán' }).waitFor()
    // Until now the request has had no answer, so the success is told while the teammate's screen
    // is open.
    await platform.clearNext()
    await shifts.told('Swap request sent!')
    await button('Back').click()
    await button(MINE).waitFor() // the table, and neither of the two screens that led to the request
    expect(await button('Confirm swap request').count()).toBe(0)
    expect(await platform.requests('CreateSwapShift')).toHaveLength(1)
  },
  MORNING,
)
