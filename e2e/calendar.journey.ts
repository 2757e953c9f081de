/*
 * Takes a newcomer through the calendar, starting from May 20: the cards of the day are opened and
 * left again, then the strip moves to June and on to April 2027. After each card the heading of
 * today is awaited, so that the next one starts from the same screen. The dots under the days are
 * compared by colour, with those of today as the measure for the later months.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { leaveSheets, openFromMore } from './harness/sheets'

/**
 * Playwright refuses to act on several matches, so the last one counts where a name appears more
 * than once.
 */
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true }).last()
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

/** The colours under a day of the strip. */
const dotsOf = (page: Page, day: string) =>
  button(page, day)
    .last()
    .locator('div:last-child > div')
    .evaluateAll(dots => dots.map(dot => getComputedStyle(dot).backgroundColor))

journey(
  'from today through everything that it brings, to another month, another year, and home',
  async walk => {
    const { page } = walk
    await walk.signIn('newcomer')
    await heading(page, 'Today, May 20').waitFor()
    await openFromMore(page, 'Calendar')
    const today = heading(page, 'Wednesday 20 Today')
    await today.waitFor()
    const hint = button(page, /^Ok$/) // the table of shifts would like to be turned
    // A handler instead of a step: Playwright runs it when the hint shows up during another
    // action, and nothing hangs if it doesn't come.
    await page.addLocatorHandler(hint, () => hint.click())

    // These cards lead to other sections, so the way back goes through the menu. Those of the next
    // list are left with Escape after their sheets, and the last ones are merely sheets over the
    // calendar.
    for (const [card, place] of [
      [/4 Tasks on due/, 'Tasks'],
      [/^Early/, 'Shifts'],
    ] as const) {
      await button(page, card).click()
      await heading(page, place).waitFor()
      await openFromMore(page, 'Calendar')
      await today.waitFor()
    }
    for (const [card, place] of [
      [/^Open days at the bakery/, 'Open days at the bakery'],
      [/^Workshop/, 'Workshop'], // in a sheet over its training
    ] as const) {
      await button(page, card).click()
      await heading(page, place).waitFor()
      await leaveSheets(page)
      await page.keyboard.press('Escape')
      await today.waitFor()
    }
    for (const [card, sheet] of [
      [/5 Out of office/, 'Out of office on May 20'],
      [/3 Birthdays/, 'Celebrations on May 20'],
      [/2 New joiners/, 'Celebrations on May 20'],
      [/3 Anniversaries/, 'Celebrations on May 20'],
    ] as const) {
      await button(page, card).click()
      await heading(page, sheet).waitFor()
      await leaveSheets(page)
      await today.waitFor()
    }
    // The first two dots must differ in colour, and there may be no third. Both colours are kept
    // to recognise the same shifts in other months.
    const [early, night, ...others] = await dotsOf(page, 'May 20, 2026')
    expect([new Set([early, night]).size, others]).toEqual([2, []])
    expect(await dotsOf(page, 'May 21, 2026')).toEqual([])

    const choose = async (name: string) =>
      page.getByRole('dialog').getByRole('button', { name, exact: true }).click()
    await button(page, 'May').first().click()
    await choose('June')
    // Choosing a month moves the strip but not the chosen day. The heading now names May, as the
    // strip shows June.
    await heading(page, 'Wednesday 20, May Today').waitFor()
    expect(await dotsOf(page, 'June 2, 2026')).toEqual([early])

    await button(page, 'June').first().click()
    // The year comes first and leaves the sheet open for the month.
    await choose('2027')
    await choose('April')
    await button(page, 'April 3, 2027').last().click()
    await heading(page, 'Saturday 3').waitFor()
    await button(page, /^Early/).waitFor()
    const late = await dotsOf(page, 'April 2, 2027')
    // Two known colours plus those of April 2 make three, so that day brings exactly one new
    // colour, whether or not a known one stands beside it.
    expect(new Set([early, night, ...late]).size).toBe(3)
    expect(await dotsOf(page, 'April 3, 2027')).toEqual([early])
    expect(await dotsOf(page, 'April 5, 2027')).toEqual([])

    await page.getByRole('tab', { name: 'Home' }).click()
    await heading(page, 'Today, May 20').waitFor()
  },
  MORNING,
)
