/*
 * Asks for leaves, changes them and gives them back through the form, and checks the rows and
 * balances that the list shows. Where somebody else has to act, a session of the test client
 * decides or edits while the page is open, and such a session also reads what the platform has
 * really kept. Dates are set through pickerOf, which goes from the field's button through a dialog
 * and back to the form.
 */
import { decide, signIn } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { pullDown } from './harness/touch'

const pickerOf = (page: Journey['page']) => async (field: string, day: string) => {
  // The button is found by how its name begins, because the chosen date follows the field's name,
  // as in “Ending at 09/11/2026”.
  await page.getByRole('button', { name: new RegExp(`^${field}`) }).click()
  await page.getByRole('dialog').getByLabel(field).last().fill(day)
  await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
}

journey(
  'a week, half a day and some hours are asked for, decided, changed and given back',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    /** Two cards: holidays in days, and personal hours. */
    const left = (unit: 'days' | 'hours', amount: string) =>
      page
        .locator('div', { hasText: new RegExp(`^${amount}available ${unit}$`) })
        .first()
        .waitFor()
    const pick = pickerOf(page)
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('View 2 more').click()
    // The sums below start from here. Five days leave 4, half a day more 3.5; an hour and a half
    // takes 21.5 down to 20.
    await left('days', '9')
    await left('hours', '21.5')

    // What is put right isn't called wrong any longer.
    const isTaken = page.getByText('There is other time off on these days')
    platform.expectRefusal('/leaves')
    await button('Request time off').click()
    // The employee already has a leave on 9 and 10 June, so this start is refused.
    await pick('Starting from', '2026-06-09')
    await button('Save changes').click()
    await isTaken.waitFor()
    await pick('Ending at', '2026-09-11')
    // A new end is enough to take the message away, though the start that caused it still stands.
    await isTaken.waitFor({ state: 'detached' })
    await pick('Starting from', '2026-09-07')
    await button('Save changes').click()
    await button('Sep 7 Sep 11 Holidays 5 days Pending').waitFor()
    await left('days', '4')

    await button('Request time off').click()
    await page.getByRole('tab', { name: 'Half day' }).click()
    await pick('Starting from', '2026-09-21')
    // The platform also refuses by "errors" in an answer that looks like a success.
    await platform.next({ path: '/leaves', method: 'POST', body: { errors: ['Too early'] } })
    await button('Save changes').click()
    await page.getByText('Too early').waitFor()
    // The refusal was prepared for one request, so the same form goes through on the second press.
    await button('Save changes').click()
    await button('Sep 21 Holidays 1st half of day Pending').waitFor()
    await left('days', '3.5')

    await button('Request time off').click()
    await button(/^Leave type/).click()
    await button("Doctor's appointment").click()
    await page.getByRole('tab', { name: 'Hours' }).click()
    await pick('Starting from', '2026-09-22')
    const hours = page.getByLabel('Hours per day, h')
    // The field has to keep a trailing comma: the 5 typed after it makes 1,5, which the list shows
    // as 1 hour 30 minutes.
    await hours.fill('1,')
    const { width = 0 } = (await hours.boundingBox()) ?? {}
    await hours.click({ position: { x: width - 1, y: 5 } }) // behind what stands there already
    await page.keyboard.type('5')
    await button('Save changes').click()
    await button("Sep 22 Doctor's appointment 1 hour 30 minutes Pending").waitFor()
    await left('hours', '20')

    const manager = await signIn(platform.url, 'manager')
    // The rejection falls on the hours of 22 September and the approval on the half day before it,
    // as the rows and balances below show.
    await decide(manager, 'reject', 'Elías')
    await decide(manager, 'approve', 'Elías')
    // The pattern ends after the length of the leave, so a row that still says “Pending” doesn't
    // fit.
    await pullDown(page, button(/^Sep 21 Holidays 1st half of day$/))
    await button(/^Sep 22 Doctor's appointment 1 hour 30 minutes$/).waitFor()

    await button(/^Sep 7/).click()
    await pick('Ending at', '2026-09-08')
    await button('Save changes').click()
    await button('Sep 7 Sep 8 Holidays 2 days Pending').waitFor()
    // Two days instead of five give 3 back: 3.5 + 3.
    await left('days', '6.5')
    await left('hours', '21.5') // what was refused has not been taken

    await button(/^Sep 21/).click()
    await platform.next({ path: '/leaves/*', method: 'DELETE', body: { errors: ['Too late'] } })
    await button('Delete').click()
    await page.getByText('Too late').waitFor()
    await button('Delete').click()
    // The half day comes back as well, 6.5 + 0.5, although it had been approved.
    await left('days', '7')
    expect(await button(/^Sep 21/).count()).toBe(0)
  },
  MORNING,
)

journey(
  'a manager moves a leave while its owner writes what it is for, and neither undoes the other',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    // The row must be on the page before the manager moves the leave; otherwise the list would
    // already hold the new dates and nothing would clash.
    await button(/^Jun 9 Jun 10 Holidays/).waitFor()

    const manager = await signIn(platform.url, 'manager')
    const employee = await signIn(platform.url, 'employee')
    const { body: leaves } = await employee.get('/leaves')
    const { id } = leaves.find(({ start_on }: { start_on: string }) => start_on === '2026-06-09')
    await manager.patch(`/leaves/${id}`, { start_on: '2026-06-16', finish_on: '2026-06-17' })

    await button(/^Jun 9 Jun 10 Holidays/).click()
    await page.getByLabel('Description').fill('With the family')
    // The form was opened from the old row. Saving the description must not carry the old dates
    // along, or the leave would move back to 9 June.
    await button('Save changes').click()
    await button(/^Jun 16 Jun 17 Holidays/).waitFor()
    expect((await employee.get(`/leaves/${id}`)).body).toMatchObject({
      start_on: '2026-06-16',
      finish_on: '2026-06-17',
      description: 'With the family',
    })
  },
  MORNING,
)

journey(
  'a leave without an end has one again wherever that can no longer be seen',
  async ({ page, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const pick = pickerOf(page)
    const noEnd = page.getByRole('switch', { name: 'Leave has no end date' })
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()
    await button(/^Leave type/).click()
    await button('Sick leave').click()
    await pick('Starting from', '2026-09-07')
    await pick('Ending at', '2026-09-11')
    await noEnd.click()
    await button(/^Ending at/).waitFor({ state: 'detached' })
    await noEnd.click()
    // The end that was hidden comes back with its date, not empty.
    await button('Ending at 09/11/2026').waitFor()

    await noEnd.click()
    await page.getByRole('tab', { name: 'Half day' }).click()
    // The switch was left on and nobody turns it off: the change to half days alone brings the end
    // back.
    await button('Ending at 09/11/2026').waitFor()
    await page.getByRole('tab', { name: 'Days' }).click()
    await button(/^Leave type/).click()
    await button('Holidays').click()
    await button('Ending at 09/11/2026').waitFor()
    await button('Save changes').click()
    await button('Sep 7 Sep 11 Holidays 5 days Pending').waitFor()
  },
  MORNING,
)

journey(
  'whoever sees the doctor is asked for hours, though the answer that says so was lost',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await platform.next({ path: '/allowances', status: 500, times: 2 }) // for the list, then for the form
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()
    await button('Try again').click()
    await button(/^Leave type/).click()
    await button("Doctor's appointment").click()
    // Chosen by the leave type, as nobody has pressed the tab. That rests on the allowances, which
    // the retry has brought.
    await page.getByRole('tab', { name: 'Hours', selected: true }).waitFor()
    expect(await button('Try again').count()).toBe(0)
  },
  MORNING,
)

journey(
  'an end that was saved unheard can be put back, and an approval outlives a look at the form',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const pick = pickerOf(page)
    const employee = await signIn(platform.url, 'employee')
    const read = async () => {
      const { body: leaves } = await employee.get('/leaves')
      // Found by its start, which stays the same in this journey while the end is changed.
      return leaves.find(({ start_on }: { start_on: string }) => start_on === '2026-06-23')
    }
    const { id } = await read()
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    const holidays = button(/^Jun 23 Jul 4 Holidays/)
    await holidays.click()
    // What follows is changed and put back, so the form ends as it began, and saving it must not
    // cost the approval.
    await page.getByRole('tab', { name: 'Half day' }).click()
    await button(/^Part of the day/).waitFor()
    await page.getByRole('tab', { name: 'Days' }).click()
    await button('Delegate approver (optional), Choose a substitute').click()
    await button(/Chidi Eze/).click()
    await button('Delete, Delegate approver (optional)').click()
    await button('Delegate approver (optional), Choose a substitute').waitFor()
    await button('Save changes').click()
    await holidays.waitFor()
    expect(await button(/^Jun 23.*(Pending|half)/).count()).toBe(0)
    expect(await read()).toMatchObject({ approved: true, half_day: null })

    await holidays.click()
    await pick('Ending at', '2026-06-24')
    await platform.spoilAnswer(`PATCH /leaves/${id}`)
    await button('Save changes').click()
    await page.getByText('An error has occurred').waitFor()
    expect(await read()).toMatchObject({ finish_on: '2026-06-24' })
    // The platform did save the 24th, though the page reported an error. 4 July is the end that
    // the form was opened with, so a comparison with those first values would find nothing to
    // send.
    await pick('Ending at', '2026-07-04')
    await button('Save changes').click()
    // A real change of the end, unlike the look at the form above, makes the leave pending again.
    await button(/^Jun 23 Jul 4 Holidays.*Pending/).waitFor()
    expect(await read()).toMatchObject({ finish_on: '2026-07-04' })
  },
  MORNING,
)

journey(
  'whoever is ill until further notice is offered no end that only others can save',
  async ({ page, signIn: enter }) => {
    await enter('leaves')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await page.getByRole('button', { name: /^May 17.*Sick leave/ }).click()
    await page.getByRole('button', { name: 'Add new document' }).waitFor()
    // Looked up as disabled, so a switch that could be pressed would not be found.
    await page.getByRole('switch', { name: 'Leave has no end date', disabled: true }).waitFor()
  },
  MORNING,
)
