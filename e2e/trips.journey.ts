/*
 * Browser journeys that write mileage expenses, correct them, and move expenses into groups while
 * the platform refuses, drops or delays requests. tripsOf adds the steps of a trip to the shared
 * expense form, and the journeys drive the page through them. Several then compare the page with
 * what the platform stored: readWith signs in on its own and joins expenses to the names of their
 * groups, so a duplicate that the page does not show would still be found.
 */
import { GetGroupsDocument, type GetGroupsQuery } from '@/data/graphql/generated/operations/GetGroups'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey, type JourneyOptions } from './harness'
import { expenseFormOf } from './harness/expenseForm'
import { pressOnSheet } from './harness/sheets'
import { until } from './harness/until'

/**
 * Each journey here runs on this day, which is why a date picker confirmed without a change gives
 * May 20, 2026.
 */
const IN_MAY: JourneyOptions = { now: new Date('2026-05-20T10:00:00Z') }

const tripsOf = (walk: Journey) => {
  const { page, platform } = walk
  const form = expenseFormOf(walk)
  const { button, onSheet } = form
  const mileage = page.getByLabel('Total mileage')
  return {
    ...form,
    mileage,
    async addTrip() {
      await button(/^Add( expense)?$/).click()
      await pressOnSheet(onSheet('Mileage expense'))
    },
    // What is typed goes into the search, and place is the full name of the offer to press:
    // "Harinera" finds "Harinera del Duero, 49002 Zamora, Spain". Left out, place equals typed, as
    // for the places written without a map.
    async choosePlace(field: 'Origin' | 'Destination', typed: string, place = typed) {
      await button(new RegExp(`^${field}`)).click()
      await page.getByRole('dialog').getByPlaceholder('Search').fill(typed)
      await pressOnSheet(onSheet(place))
      await button(`${field} *, ${place}`).waitFor()
    },
    // Polls, because the distance follows a change of place, unit or round trip with a delay, and
    // a single read could still see the old number.
    hasMileage: (text: string) =>
      until(page, `the trip is ${text} long`, async () => (await mileage.inputValue()) === text),
    async chooseGroup(name: string) {
      await button('Next').click()
      await pressOnSheet(onSheet('Add to a group'))
      // Matches whatever group the button names at that moment.
      await button(/^Group, /).click()
      await pressOnSheet(onSheet(name))
    },
    /** What the platform has of the spender's expenses, with the names of their groups. */
    async readWith(isWanted: (expense: Record<string, unknown>) => boolean) {
      const spender = await callAs(platform.url, 'spender')
      const { data } = await spender.graphql(GetGroupsDocument, { companyId: 1, includeDrafts: true })
      const groups = (data as GetGroupsQuery).expenses?.expensableGroups ?? []
      const path = '/expenses/expensables?include_manual_drafts=true&include_grouped=true'
      const expenses: Record<string, unknown>[] = (await spender.get(path)).body
      // isWanted sees the expense as the platform sent it, with group_id but not yet group. The
      // group is undefined when none has that id. The names of all groups are repeated on each
      // row, so a group made twice can be counted from any one of them.
      return expenses.filter(isWanted).map((expense): Record<string, unknown> & { groups: unknown[] } => ({
        ...expense,
        group: groups.find(({ id }) => id === expense.group_id)?.name,
        groups: groups.map(({ name }) => name),
      }))
    },
  }
}

journey(
  'a trip is measured from place to place, there and back, in miles, then corrected by hand and sent',
  async walk => {
    const { page } = walk
    const { button, onSheet, mileage, hasMileage, ...trip } = tripsOf(walk)
    await trip.openExpenses('spender')
    await trip.addTrip()
    await trip.choosePlace('Origin', 'calle mayor 5 madrid', 'Calle Mayor, 5, 28013 Madrid, Spain')
    await trip.choosePlace('Destination', 'Harinera', 'Harinera del Duero, 49002 Zamora, Spain')
    await hasMileage('251.85')
    await page.getByRole('checkbox', { name: 'Round trip' }).click()
    await hasMileage('503.7')
    await button(/^Mileage unit/).click()
    await pressOnSheet(onSheet('mi'))
    // Twice 251.85 is 503.7 km, and divided by 1.609344 that gives 312.98 miles.
    await hasMileage('312.98')

    await mileage.fill('300')
    await page
      .getByText('The auto-calculated value is 312.98 mi, while the edited value is 300 mi.')
      .waitFor()
    await button(/^Mileage date/).click()
    await onSheet('Choose').click()
    await button(/^Mileage date.*, May 20, 2026$/).waitFor()
    await button('Add document').click()
    await trip.pickReceipt('Toll.png')
    await page.getByText('Toll.png').waitFor() // nothing is read off it: a trip is no purchase
    await trip.send()
    await button(/^Mileage Pending €78/).waitFor()
    // toMatchObject wants exactly as many rows as are listed, so a trip stored twice fails.
    // Distances are kept in hundredths: 300 becomes 30,000, and the measured 312.98 stays beside
    // it as 31,298. The amount follows the edited value: 300 × 0.26 = 78.00, stored as 7800.
    expect(await trip.readWith(({ to }) => to === 'Harinera del Duero, 49002 Zamora, Spain')).toMatchObject([
      {
        status: 'pending',
        from: 'Calle Mayor, 5, 28013 Madrid, Spain',
        origin_latitude: 40.4165,
        destination_longitude: -5.7548,
        round_trip: true,
        units: 'mi',
        mileage: 30_000,
        calculated_mileage: 31_298,
        rate: '0.26',
        amount: 7800,
        files: [{ filename: expect.stringContaining('Toll.png') }],
      },
    ])
  },
  IN_MAY,
)

journey(
  'without any map a trip is written by hand, and made in a group once, though its first save is refused',
  async walk => {
    const { page, platform } = walk
    const { button, mileage, ...trip } = tripsOf(walk)
    platform.expectLostLine()
    await platform.next({ path: '/maps/*', drop: true, times: 50 })
    await trip.openExpenses('spender')
    await trip.addTrip()
    await trip.choosePlace('Origin', 'Obrador de Toro')
    await trip.choosePlace('Destination', 'Molino Viejo')
    // The comma is a decimal sign: 40.5 × 0.26 = 10.53, which is the 1053 read back below.
    await mileage.fill('40,5')

    await trip.chooseGroup('Christmas dinner')
    await platform.next({ path: '/expenses/expensables', method: 'POST', status: 422 })
    // The second press of the double click must not make a trip of its own; the check for a single
    // row further down would catch it.
    await button('Add to a group').dblclick()
    await trip.toast('An error has occurred')
    expect(await mileage.inputValue()).toBe('40,5')
    await button('Save').click()
    await trip.toast('Expense added to the group successfully')
    // Seeing a neighbour shows that the list is there. The count on the next line does not wait
    // and would give zero on an empty page too.
    await button(/^Café Comercial/).waitFor()
    expect(await button(/^Mileage Draft €10.53/).count()).toBe(0) // it stands in its group
    expect(await trip.readWith(({ from }) => from === 'Obrador de Toro')).toMatchObject([
      { to: 'Molino Viejo', origin_latitude: null, amount: 1053, group: 'Christmas dinner' },
    ])
    expect(await page.getByRole('alert').getByText('An error has occurred').count()).toBe(0)
  },
  IN_MAY,
)

journey(
  'where the company names no rate, people write their own, and correct it later',
  async walk => {
    const { page, platform } = walk
    const { button, onSheet, mileage, ...trip } = tripsOf(walk)
    const rate = page.getByLabel('Mileage rate')
    await trip.openExpenses('pioneer')
    await trip.addTrip()
    await mileage.fill('100')
    await rate.fill('0,3')
    await trip.save()
    // 100 × 0.3 = 30, and after the correction 100 × 0.45 = 45, stored as 4500.
    await button(/^Mileage Draft .*30$/).click()
    await rate.fill('0,45')
    await trip.save()
    await button(/^Mileage Draft .*45$/).waitFor()
    const pioneer = await callAs(platform.url, 'pioneer')
    const { body } = await pioneer.get('/expenses/expensables?include_manual_drafts=true')
    expect(body).toContainEqual(expect.objectContaining({ rate: '0.45', amount: 4500 }))
  },
  IN_MAY,
)

journey(
  'two expenses move into a new group, which is made once, though the platform refuses half-way',
  async walk => {
    const { page, platform } = walk
    const { button, ...trip } = tripsOf(walk)
    await trip.openExpenses('spender')
    await button(/^Café Comercial/).click()
    await page.getByLabel('Vendor name').fill('Café Zamora')
    await trip.chooseGroup('New group')
    await button('Add to a group').click()
    await page.getByText('Enter a title to continue').waitFor()
    await page.getByLabel('Group title').fill('Breakfasts')
    // Only the move into the group is refused, after the group has been made. The form must then
    // keep "Breakfasts" as the chosen group, so that the second press moves the expense without
    // making another group.
    await platform.next({ path: '/expenses/expensables/bulk_add_to_group', status: 500 })
    await page.keyboard.press('Enter')
    await trip.toast('An error has occurred')
    await button('Group, Breakfasts').waitFor()
    await button('Add to a group').click()
    await trip.toast('Expense added to the group successfully')

    await button(/^Mileage Draft €23.14/).click()
    await trip.chooseGroup('Breakfasts')
    await button('Add to a group').click()
    await until(page, 'the second one has left the list', async () => (await button(/€23.14/).count()) === 0)
    const moved = await trip.readWith(
      ({ group_id, amount }) => group_id !== null && [1240, 2314].includes(Number(amount)),
    )
    expect(moved).toMatchObject([
      { group: 'Breakfasts', user_merchant: 'Café Zamora' },
      { group: 'Breakfasts' },
    ])
    // Each row carries the same list of group names, so the first one is enough.
    expect(moved[0]?.groups.filter(name => name === 'Breakfasts')).toHaveLength(1)
  },
  IN_MAY,
)

journey(
  'a group that takes an expense late takes no other one that somebody writes meanwhile',
  async walk => {
    const { page, platform } = walk
    const { button, ...trip } = tripsOf(walk)
    await trip.openExpenses('spender')
    await button(/^Café Comercial/).click()
    await trip.chooseGroup('Christmas dinner')
    const path = '/expenses/expensables/bulk_add_to_group'
    await platform.keepSilent(`POST ${path}`)
    // Registered before the press, but awaited only after clearNext lets the answer through, when
    // the form of another expense is already open.
    const answered = page.waitForResponse(response => response.url().endsWith(path))
    await button('Add to a group').click()
    await button('Back').click()
    await page.getByRole('heading', { name: 'Expense details' }).waitFor()
    await button('Back').click()
    await trip.addByHand()
    await trip.write('Vendor name', 'Bar Sol')
    await platform.clearNext()
    await answered
    await trip.save() // one that is in a group would be saved at once
    await until(page, 'both are where they belong', async () => {
      const written = await trip.readWith(({ user_merchant }) =>
        ['Bar Sol', 'Café Comercial'].includes(String(user_merchant)),
      )
      const groups = written.map(({ user_merchant, group }) => `${String(user_merchant)}: ${String(group)}`)
      // Sorting makes the order of the platform's rows irrelevant, and the text "undefined" stands
      // for an expense in no group.
      return groups.sort().join() === 'Bar Sol: undefined,Café Comercial: Christmas dinner'
    })
    await button(/^Bar Sol Draft/).waitFor()
    expect(await button(/^Café Comercial/).count()).toBe(0)
  },
  IN_MAY,
)
