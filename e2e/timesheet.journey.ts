/*
 * Reads and edits a timesheet as its owner, with timesheetTab supplying the presses that open the
 * tab, choose a month and open a day. Answers are delayed, refused or held back, and the clock is
 * moved over midnight, to see that the page keeps to the month and the day it stands for. Where
 * something must happen once, the requests that reached the platform are counted.
 */
import { decide, signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'
import { setDevice } from './harness/device'
import { readTimesheet, timesheetTab } from './harness/timesheet'

// It is the 20th of May. Last month shows every state that a timesheet knows.

journey(
  'reading last month: each day tells how it went, and opens with the reason',
  async walk => {
    const { page } = walk
    const { open, choose, day, back } = timesheetTab(walk)
    await walk.signIn('timesheet')
    await open()
    await choose('April')
    // What is wrong with a day stands before its date, and the hours stand after it; a day without
    // a problem begins with the date.
    for (const line of [
      'Wed 08 4h 00m',
      'Missing clock in Thu 09 0h 00m',
      'Insufficient break duration Fri 10 8h 00m',
      'Missing break time Mon 13 8h 00m',
      'Tue 14 8h 00m',
      'Missing clock out Wed 15 14h 59m',
    ]) {
      await day(line).waitFor()
    }

    await day('Fri 10').click()
    await page.getByText('10 April').waitFor()
    await page.getByText('Breaks must be at least 15 minutes long').waitFor()
    expect(await page.getByRole('button', { name: /^Break/ }).count()).toBe(3)
    await back()

    await day('Tue 14').click()
    // The shift goes past midnight and is listed under the day it began on; “+1d” marks its end on
    // the 15th.
    await page.getByRole('button', { name: 'Shift 20:00 - 01:30 (+1d)' }).waitFor()
    await page.getByRole('button', { name: 'Add manual shift' }).waitFor()
    await back()

    await day('Thu 02').click() // somebody has looked it through
    // Waited for first, since the missing “Add manual shift” would prove nothing on a screen that
    // is still loading.
    await page
      .getByRole('button', { name: /^Shift/ })
      .first()
      .waitFor()
    expect(await page.getByRole('button', { name: 'Add manual shift' }).count()).toBe(0)
  },
  MORNING,
)

journey(
  'months that are looked through quickly never show each other’s figures',
  async walk => {
    const { page, platform } = walk
    const { open, choose, day } = timesheetTab(walk)
    await walk.signIn('timesheet')
    await open()
    // May has to be there before the delay is set, or its own request could use it up instead of
    // April's.
    await day('Tue 19').waitFor()
    await platform.next({ path: '/attendance/periods', delay: 2000 })
    // Set up before the press, because waitForResponse sees nothing that arrived earlier, and
    // awaited further down.
    const daysOfApril = page.waitForResponse(/calendar.*month=4/)
    await choose('April')
    await choose('March')
    await day('Tue 31').waitFor()
    const march = await page.getByText(/h \d\dm$/).allTextContents()
    await daysOfApril
    await page.waitForTimeout(200) // time to draw them, if they were drawn
    expect(await page.getByText(/h \d\dm$/).allTextContents()).toEqual(march)

    await platform.next({ path: '/attendance/periods', status: 500 })
    await choose('February')
    await page.getByText('Something went wrong').waitFor()
    await page.getByRole('button', { name: 'Try again' }).click()
    await day('Sat 28').waitFor()
  },
  MORNING,
)

journey(
  'blank days are filled once, with what was planned',
  async walk => {
    const { page, platform } = walk
    const { open, choose, day } = timesheetTab(walk)
    await walk.signIn('timesheet')
    await open()
    await choose('April')
    await day('Missing clock in Fri 17 0h 00m').waitFor()
    await page.getByRole('button', { name: 'Autofill timesheet' }).click()
    const confirm = page.getByRole('button', { name: 'Confirm autofill' })

    await platform.next({ operation: 'AutofillAttendanceShift', errors: [{ type: 'x', message: 'Not now' }] })
    await confirm.click()
    await page.getByRole('alert').getByText('Error autofilling timesheet').waitFor()

    // Leaves out the refused attempt, so that the one request counted below is that of the double
    // press.
    await platform.forgetRequests()
    await confirm.dblclick()
    await page.getByRole('alert').getByText('Saved successfully').waitFor()
    await confirm.waitFor({ state: 'detached' })
    for (const line of ['Thu 16', 'Fri 17', 'Mon 20', 'Tue 21', 'Wed 22'])
      await day(`${line} 7h 30m`).waitFor()
    expect(await page.getByRole('button', { name: /^Missing clock in/ }).count()).toBe(0)
    expect(await platform.requests('AutofillAttendanceShift')).toHaveLength(1)
    // Read from the platform as well, since the page alone could show hours that were not saved.
    expect(await readTimesheet(platform.url, 'timesheet', '2026-04-17')).toHaveLength(3)
  },
  MORNING,
)

journey(
  'a request that is taken back leaves its day and the list',
  async walk => {
    const { page, platform } = walk
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('requests')
    await open()
    await page.getByRole('button', { name: 'Requests' }).click()
    await page.getByRole('tab', { name: 'Edits' }).click()
    const listed = page.getByRole('button', { name: '15/05/2026 Update request Pending' })
    await listed.waitFor()
    await back()

    await day('Fri 15').click()
    await platform.keepSilent('DeleteEditTimesheetRequest')
    // Two rounds: the first leaves the request while the deletion is unanswered, the second comes
    // back and deletes again. The texts just name the rounds; comparing with “first” decides
    // whether to go back.
    for (const press of ['first', 'second, of somebody who thinks that nothing has come of it']) {
      await page.getByRole('button', { name: /Pending$/ }).click()
      await page.getByRole('button', { name: 'Delete' }).click()
      if (press === 'first') await back()
    }
    await platform.clearNext()
    await page.getByRole('alert').getByText('Edit request deleted successfully').first().waitFor()
    // The second press must not become a second request while the first is still out.
    expect(await platform.requests('DeleteEditTimesheetRequest')).toHaveLength(1)
    await page.getByText('15 May').waitFor()
    await page
      .getByRole('button', { name: /^Shift/ })
      .first()
      .waitFor()
    expect(await page.getByRole('button', { name: /Pending$/ }).count()).toBe(0)
    await back()

    await page.getByRole('button', { name: 'Requests' }).click()
    await page.getByRole('tab', { name: 'Edits' }).click()
    // The heading shows that the list has loaded, so that the count of 0 means something.
    await page.getByText('Approved Requests').waitFor()
    expect(await listed.count()).toBe(0)
  },
  MORNING,
)

journey(
  'the month that was left open in the evening has a day more in the morning',
  async walk => {
    const { page } = walk
    const { open, day } = timesheetTab(walk)
    await walk.signIn('timesheet')
    await open()
    await day('Tue 19').waitFor()
    await setDevice(page, { isForeground: false })
    await clockWidget(walk).pass({ hours: 24 })
    // The day has changed while the app was in the background, and coming to the front must be
    // enough to renew the list.
    await setDevice(page, { isForeground: true })
    await day('Wed 20 0h 00m').waitFor()
  },
  MORNING,
)

journey(
  'whoever reads the present month goes on with the next one, and a day left open overnight stays that day',
  async walk => {
    const { page } = walk
    const { pass } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    const sleepOver = async (hours: number) => {
      await setDevice(page, { isForeground: false })
      await pass({ hours })
      await setDevice(page, { isForeground: true })
    }
    await walk.signIn('timesheet')
    await open()
    // The clock of this journey starts on 31 May, so a single night ends both the day and the
    // month.
    await day(/^Today/).click()
    await page.getByText('31 May').waitFor()
    await sleepOver(24)
    // It is 1 June now, but the open day and the form for a new shift must keep to the 31st.
    await page.getByText('31 May').waitFor()
    await page.getByRole('button', { name: 'Add manual shift' }).click()
    await page.getByText('Sunday, May 31').waitFor()
    await back()
    await back()
    await page.getByRole('button', { name: 'June' }).waitFor()
  },
  { now: new Date('2026-05-31T07:00:00Z') },
)

journey(
  'what a manager has decided about overtime is there when one comes back, and a list that can’t be had says so',
  async walk => {
    const { page, platform } = walk
    const { open, back } = timesheetTab(walk)
    await walk.signIn('requests')
    await open()
    // Up to nine requests fail, so repeats by the app would fail too; clearNext takes away what is
    // left before somebody tries again.
    await platform.next({ operation: 'FetchEditTimesheetRequest', status: 500, times: 9 })
    await page.getByRole('button', { name: 'Requests' }).click()
    await page.getByRole('tab', { name: 'Edits' }).click()
    await page.getByText('Something went wrong').waitFor()
    await platform.clearNext()
    await page.getByRole('button', { name: 'Try again' }).click()
    await page.getByText('Approved Requests').waitFor()

    await page.getByRole('tab', { name: 'Overtime' }).click()
    const pending = page.getByRole('button', { name: /Pending$/ })
    await pending.first().click()
    await page.getByLabel('Description').waitFor()
    // Decided while the request is open on the page, so the list has to show a newer state on the
    // way back.
    await decide(await signIn(platform.url, 'manager'), 'approve', 'of overtime')
    await back()
    await page.getByText('Approved Requests').waitFor()
    await pending.waitFor({ state: 'detached' })

    // Saved as it is, it stays approved.
    await platform.forgetRequests()
    await page
      .getByRole('button', { name: /Approved$/ })
      .first()
      .click()
    await page.getByRole('button', { name: 'Save changes' }).click()
    await page.getByText('Overtime request saved successfully').waitFor()
    await page.getByText('Approved Requests').last().waitFor()
    // Nothing was changed, so success is told without a PATCH, and the approval has nothing to
    // overturn it.
    expect((await platform.requests()).filter(({ method }) => method === 'PATCH')).toEqual([])
  },
  MORNING,
)
