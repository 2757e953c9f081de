import { decide, signIn } from '~/sandbox/testClient'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { pullDown } from './harness/touch'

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
    const pick = async (field: string, day: string) => {
      await button(new RegExp(`^${field}`)).click()
      await page.getByRole('dialog').getByLabel(field).last().fill(day)
      await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
    }
    await enter('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('View 2 more').click()
    await left('days', '9')
    await left('hours', '21.5')

    await button('Request time off').click()
    await pick('Starting from', '2026-09-07')
    await pick('Ending at', '2026-09-11')
    await button('Save changes').click()
    await button('Sep 7 Sep 11 Holidays 5 days Pending').waitFor()
    await left('days', '4')

    await button('Request time off').click()
    await page.getByRole('tab', { name: 'Half day' }).click()
    await pick('Starting from', '2026-09-21')
    await button('Save changes').click()
    await button('Sep 21 Holidays 1st half of day Pending').waitFor()
    await left('days', '3.5')

    await button('Request time off').click()
    await button(/^Leave type/).click()
    await button("Doctor's appointment").click()
    await page.getByRole('tab', { name: 'Hours' }).click()
    await pick('Starting from', '2026-09-22')
    await button('Save changes').click()
    await button("Sep 22 Doctor's appointment 1 hour Pending").waitFor()
    await left('hours', '20.5')

    const manager = await signIn(platform.url, 'manager')
    await decide(manager, 'reject', 'Elías')
    await decide(manager, 'approve', 'Elías')
    await pullDown(page, button(/^Sep 21 Holidays 1st half of day$/))
    await button(/^Sep 22 Doctor's appointment 1 hour$/).waitFor()

    await button(/^Sep 7/).click()
    await pick('Ending at', '2026-09-08')
    await button('Save changes').click()
    await button('Sep 7 Sep 8 Holidays 2 days Pending').waitFor()
    await left('days', '6.5')
    await left('hours', '21.5') // what was refused has not been taken

    await button(/^Sep 21/).click()
    await button('Delete').click()
    await left('days', '7')
    expect(await button(/^Sep 21/).count()).toBe(0)
  },
  MORNING,
)
