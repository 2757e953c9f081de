/*
 * Drives the shifts tab by the accessible names of its buttons, so the labels carry what is
 * checked: person, day, shift and hours. The first journey slows the loading of rows, presses on
 * without waiting and then reads which rows are left. The second changes orientation and width
 * around an open search.
 */
import { journey } from './harness'
import { setDevice } from './harness/device'
import { until } from './harness/until'

/** In Madrid, summer time ends on Sunday; on the phone, it is twelve hours earlier, and nothing changes. */
const WEDNESDAY = new Date('2026-10-21T20:00:00Z')

journey(
  'a traveller reads the bakery’s week, and goes through weeks, teams and names faster than they load',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
    const shifts = page.getByRole('button', { name: /\d\d:\d\d - \d\d:\d\d$/ })
    const colleague = button('Ai Ō')

    await signIn('employee')
    await page.getByRole('tab', { name: 'Shifts' }).click()
    await button('Ok').click()
    // Each by the clock of the bakery, before and after it is put back.
    await button('Elías Romero, Wednesday 21, Early, 06:00 - 14:00').waitFor()
    await button('Adaeze Okonkwo-Fernández, Thursday 22, Night, 22:00 - 06:00').waitFor()
    // Thursday 22:00 in Madrid is 10:00 in Honolulu, but Sunday 22:00 is 11:00 there, so a fixed
    // twelve hours would give 23:00 here.
    await button('Adaeze Okonkwo-Fernández, Sunday 25, Night, 22:00 - 06:00').waitFor()

    // The days move past the people, who stand still.
    const place = await colleague.boundingBox()
    await button('Ana Gil, Sunday 25, Night, 22:00 - 06:00').scrollIntoViewIfNeeded()
    // A missing box gives NaN, and no comparison with NaN is true, so this cannot pass without two
    // measured positions.
    await page.waitForFunction(
      ([picture, x]) => Math.abs((picture?.getBoundingClientRect().x ?? NaN) - x) < 1,
      [await colleague.elementHandle(), place?.x ?? NaN] as const,
    )

    await platform.next({ operation: 'ShiftsRows', delay: 1500, times: 2 })
    await button('Week 44: Oct - Nov 2026').click()
    await button('Week 45: Nov 2026').click()
    await button('Week 46: Nov 2026').click()
    await button(/^Elías Romero, Monday 9,/).waitFor()
    await button('Shop').click()
    await button('La Palma').click()
    await button('Lucía Torres').waitFor()
    await button('Search').click()
    await page.getByRole('textbox').pressSequentially('tor')
    await button('Week 45: Nov 2026').click()
    await button(/^Lucía Torres, Monday 2,/).waitFor()

    const labels = await shifts.evaluateAll(all => all.map(one => one.getAttribute('aria-label')))
    // Week 45 runs from Monday 2 to Sunday 8, so a late row of week 46, such as Monday 9, fails
    // here. An empty list would pass, which is why a row of Monday 2 is awaited first.
    expect(labels).toEqual(labels.map(() => expect.stringMatching(/^Lucía Torres, \w+day [2-8],/)))
  },
  { now: WEDNESDAY, timezoneId: 'Pacific/Honolulu' },
)

journey(
  'a tablet is turned and shared with another app: days stay in sight beside the names, and a search in its field',
  async ({ page, signIn }) => {
    const search = page.getByRole('textbox')
    const today = page.locator('[aria-current="date"]')

    await signIn('employee')
    await page.getByRole('tab', { name: 'Shifts' }).click()
    await page.getByRole('button', { name: 'Search', exact: true }).click()
    await search.fill('ana')

    await setDevice(page, { orientation: 'landscape' })
    await page.setViewportSize({ width: 430, height: 800 })
    await search.waitFor({ state: 'hidden' })
    await until(page, 'today has come into the narrow window', async () => {
      // Without a box both values are NaN and the answer stays false. With one, the whole day must
      // fit: x 380 and width 60 end at 440, too far to the right.
      const { x = NaN, width = NaN } = (await today.boundingBox()) ?? {}
      return x > 0 && x + width < 430
    })

    await setDevice(page, { orientation: 'portrait' })
    await search.waitFor()
    expect(await search.inputValue()).toBe('ana')
  },
  { viewport: { width: 1280, height: 800 } },
)
