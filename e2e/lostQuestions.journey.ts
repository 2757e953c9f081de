/*
 * Journeys in which a question that a screen depends on is lost, slow or answered from an earlier
 * look: kinds of break, projects, requests, entries and the usual workplace. Each loses the answer
 * before the screen asks, checks that the gap is shown or worked around instead of filled with a
 * guess, and then mostly lets answers through again to see it recover. The clock widget and the
 * timesheet helpers drive the screens, while the platform's request list shows what was really
 * sent. Counts run from the last time the requests were forgotten.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { clockWidget, MORNING } from './harness/clockWidget'
import { timesheetTab } from './harness/timesheet'
import { until } from './harness/until'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const KINDS = 'GetAttendanceBreakConfigurationsRange'

journey(
  'a break has its kind, though the kinds were lost at the start or are still on their way; without any, it begins all the same',
  async walk => {
    const { page, platform } = walk
    const { press, told, pass, sent } = clockWidget(walk)
    // Ends the running break, so that the next round finds 'Break' on offer again.
    const resume = async () => {
      await pass({ minutes: 20 })
      await press('Resume')
      await told('Break ended successfully')
    }
    // Compares the exact number, counted since requests were last forgotten. It returns a function
    // because the question has to be asked anew at each poll.
    const isAsked = (times: number) => async () => (await platform.requests(KINDS)).length === times
    // Both questions that the start asks are lost, so the kinds have to be fetched once more for
    // the break to offer them.
    await platform.loseAnswer(KINDS, 2)
    await walk.signIn('kinds')
    await press('Clock in')
    await told('You clocked in successfully')
    await until(page, 'the kinds were lost twice', isAsked(2))
    await press('Break')
    await press('Coffee')
    await told('Break started successfully')
    const [coffee] = await sent('break_start')
    expect(coffee).toHaveProperty('time_settings_break_configuration_id')

    await resume()
    // Forgotten before the app opens again, or the earlier questions would count towards the
    // single one expected here.
    await platform.forgetRequests()
    await platform.keepSilent(KINDS)
    await walk.open()
    await until(page, 'the kinds are asked for', isAsked(1))
    await press('Break')
    // The press comes while the kinds are still on their way. It has to wait for that answer, and
    // the count below shows that it did not ask a second time.
    await page.getByRole('progressbar').first().waitFor()
    await platform.clearNext()
    await press('Lunch')
    await told('Break started successfully')
    expect(await platform.requests(KINDS)).toHaveLength(1)

    await resume()
    // Far more losses than questions, so the kinds never come. The break then starts straight from
    // the first press, with no kind to choose.
    await platform.loseAnswer(KINDS, 99)
    await walk.open()
    await press('Break')
    await told('Break started successfully')
  },
  MORNING,
)

journey(
  'a new break isn’t saved before its kinds are known',
  async walk => {
    const { page, platform } = walk
    const { press } = clockWidget(walk)
    const { open, day } = timesheetTab(walk)
    await walk.signIn('kinds')
    await open()
    await day(/^Tue 19/).click()
    // Lost twice only, so the press on 'Try again' is the one that gets an answer.
    await platform.loseAnswer(KINDS, 2)
    await press('Add manual shift')
    await page.getByRole('tab', { name: 'Break' }).click()
    await button(page, /^To /).click()
    await page.getByRole('dialog').getByLabel('To').fill('23:30')
    await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    await button(page, 'To 23:30').waitFor()
    // The end of the break is already filled in, so the unknown kind is what keeps the button
    // disabled.
    expect(await button(page, 'Save changes').isDisabled()).toBe(true)
    await press('Break type Try again')
    await button(page, 'Break type Lunch').waitFor()
    await press('Save changes')
    await day(/- 23:30/).waitFor()
  },
  MORNING,
)

journey(
  'an entry whose project is not known can be saved, and stays on that project alone',
  async walk => {
    const { page, platform } = walk
    const { press, recordOf } = clockWidget(walk)
    const { open, day } = timesheetTab(walk)
    const entry = (name: string) => button(page, name)
    const openDay = async () => {
      await open()
      await day('Tue 19').click()
    }
    await walk.signIn('timesheet')
    await openDay()
    await entry('Shift 08:00 - 13:00').click()
    await button(page, /^Project/).click()
    await press('New shop in La Palma')
    await press('Save changes')
    // The record must exist before the answers are lost. It is also the one that the count at the
    // end still expects.
    await until(
      page,
      'the shift is on its project',
      async () => (await platform.requests('CreateProjectTimeRecord')).length === 1,
    )

    // Set before the app opens again, so that no project read earlier can fill the gap.
    await platform.loseAnswer('GetProjectTimeRecords', 99)
    await walk.open()
    await openDay()
    await entry('Shift 08:00 - 13:00').click()
    await button(page, 'Project Try again').waitFor()
    await page.getByLabel('Observations').fill('The oven was late')
    await press('Save changes')
    await entry('Shift 08:00 - 13:00').click()
    // Saving the observations has not settled the project: it is still unknown, not shown as none.
    await button(page, 'Project Try again').waitFor()
    await platform.clearNext()
    await press('Project Try again')
    await button(page, /^Project.*New shop in La Palma/).waitFor()
    expect(await page.getByLabel('Observations').inputValue()).toBe('The oven was late')
    // Still the one from the first save. Saving while the project was unknown created no second
    // record.
    expect(await platform.requests('CreateProjectTimeRecord')).toHaveLength(1)
    expect(await recordOf('timesheet', '2026-05-19')).toContain('work 08:00 13:00')
  },
  MORNING,
)

journey(
  'a day whose requests or entries are lost offers to ask again: no second request, and nothing from an earlier look',
  async walk => {
    const { page, platform } = walk
    const { press } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('requests')
    await open()
    await day('Tue 19').click()
    await button(page, 'Shift 08:00 - 13:00').click()
    await button(page, /^From /).click()
    await page.getByRole('dialog').getByLabel('From').fill('07:30')
    await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    await press('Send request')
    // 07:30 was asked for, yet the entry keeps 08:00: a request changes nothing until it is
    // decided.
    await button(page, 'Shift 08:00 - 13:00 Pending').waitFor()

    // The same check runs twice, once without the requests and once without the entries, since the
    // day needs both to be shown rightly.
    for (const question of ['FetchEditTimesheetRequest', 'GET /attendance/shifts']) {
      await back()
      await platform.loseAnswer(question, 99)
      await day('Tue 19').click()
      await button(page, 'Try again').waitFor()
      // An entry shown without its pending request would invite a second one, and an entry from
      // the last look might be out of date. So no shift is shown at all.
      expect(await button(page, /^Shift/).count()).toBe(0)
      await platform.clearNext()
      await press('Try again')
      await button(page, 'Shift 08:00 - 13:00 Pending').waitFor()
    }
  },
  MORNING,
)

journey(
  'an entry is on the project that it was clocked in for, though the month was looked at before',
  async walk => {
    const { page } = walk
    const { press, told } = clockWidget(walk)
    const { open, day, back } = timesheetTab(walk)
    await walk.signIn('projects')
    await open()
    await day('Tue 19').click()
    await press('Add manual shift')
    // Looking at the form here makes the app read the month's projects before the clock-in. That
    // earlier reading must not be used for the new entry.
    await button(page, 'Project None').waitFor()
    // Once out of the form and once out of the day, to where the tabs can be reached.
    await back()
    await back()
    await page.getByRole('tab', { name: 'Home' }).click()
    await button(page, /Project.*No project/).click()
    await press('Christmas bread')
    await press('Packaging')
    await press('Back')
    await press('Clock in')
    await told('You clocked in successfully')
    await open()
    await day(/^Today/).click()
    await button(page, /^Shift 09:00/).click()
    await button(page, /^Project Christmas bread/).waitFor()
  },
  MORNING,
)

journey(
  'nobody is clocked in at another workplace while the usual one is lost',
  async walk => {
    const { page, platform } = walk
    const { press, told, sent } = clockWidget(walk)
    const lose = () => platform.loseAnswer('GET /attendance/shifts/last_working_shift', 99)
    await lose()
    await walk.signIn('workplaces')
    // With the usual workplace unknown the widget leaves the choice open and does not put another
    // in its place.
    await button(page, 'Work location Choose').waitFor()
    await platform.clearNext()
    await press('Try again')
    await button(page, 'Work location Madrid').waitFor()

    await lose()
    await walk.open()
    await button(page, 'Work location Choose').waitFor()
    await press('Clock in')
    await told('You clocked in successfully')
    const [clockIn] = await sent()
    // The clock-in goes through with no place at all. Either field would mean that a workplace had
    // been picked for the person.
    expect(clockIn).not.toHaveProperty('workplace_id')
    expect(clockIn).not.toHaveProperty('location_type')

    await platform.clearNext()
    await press('Clock out')
    await told('You clocked out successfully')
    // The shift without a place must not have displaced the usual one, which is offered again
    // after a fresh start.
    await walk.open()
    await button(page, 'Work location Madrid').waitFor()
  },
  MORNING,
)
