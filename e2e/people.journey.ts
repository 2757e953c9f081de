/*
 * Looks up colleagues in the list, once as a manager with filters and once as an employee without
 * them. The first journey scrolls to the end, opens one row and comes back, then narrows the list
 * by search, team and workplace. Its steps build on one another: the row's position is taken when
 * the list has come to rest, and compared after the return.
 */
import type { Locator } from 'playwright-core'
import { journey } from './harness'
import { openFromMore } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { until } from './harness/until'

const topOf = async (row: Locator) => (await row.boundingBox())?.y ?? 0

journey(
  'a colleague is found by name, team and workplace, called and written to, and the list stays where it was',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await signIn('manager')
    await openFromMore(page, 'People')
    const [first, last] = [button(/^Adaeze Okonkwo/), button(/^Zoë van den Heuvel/)]
    await first.waitFor()

    // The wheel acts on what lies under the pointer, so the pointer is put over the list first.
    await page.mouse.move(200, 500)
    await until(page, 'the list has ended', async () => {
      await page.mouse.wheel(0, 700)
      return last.isVisible()
    })
    const asked = await platform.requests('ListEmployees')
    // The lengths must match too, so a page that was asked for twice would fail here.
    expect(asked.map(({ variables }) => variables)).toMatchObject([{ page: 1 }, { page: 2 }])

    // Its spinner stays for two seconds after the last page has come, and the rows move when it goes.
    await page.getByRole('progressbar').waitFor({ state: 'detached' })

    const colleague = button(/^Yusuf Al-Farsi/)
    await colleague.scrollIntoViewIfNeeded()
    let place = 0
    // Ends when two readings in a row agree: 412, 380 and 380 end it at the third, and leave 380
    // in `place` for the check after the return.
    await until(page, 'the list has come to rest', async () => {
      const before = place
      place = await topOf(colleague)
      return place === before
    })
    await colleague.click()
    await button('Copy number').click()
    await page.getByText('Copied to clipboard').waitFor()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^\+34 600/)
    await page.getByRole('link', { name: 'person41@quorvelle.test' }).click()
    expect(await page.evaluate(() => window.__device?.actions.at(-1))).toEqual({
      did: 'open',
      address: 'mailto:person41@quorvelle.test',
    })
    await button('Back').click()
    await until(page, 'the list stands where it was', async () => (await topOf(colleague)) === place)

    await button('Search').click()
    // Typed without accents, and it must still find Núñez.
    await page.getByLabel('Search').fill('nunez')
    await first.waitFor({ state: 'detached' })
    await button(/^Álvaro Núñez/).waitFor()
    await button('Cancel').click()
    await first.waitFor()

    await button('Drivers').click()
    await first.waitFor({ state: 'detached' })
    await button(/^Chidi Eze/).waitFor()
    // Chidi Eze passes the choice of team and drops out with the workplace, so this second choice
    // has to take effect as well.
    await button('La Palma').click()
    await button(/^Chidi Eze/).waitFor({ state: 'detached' })
    await button(/^Gonzalo Ruiz/).waitFor()
  },
  { permissions: ['clipboard-read', 'clipboard-write'] },
)

journey('who isn’t offered filters sees all colleagues again after a look at one team', async walk => {
  const { page, platform, signIn } = walk
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  const teams = { _policies: { companySeeTeamsSection: { can: false } } }
  await platform.next({ operation: 'TeamsPolicy', times: 9, body: { data: { teams } } })
  await signIn('employee')
  await openSettings(page)
  await button('Profile').click()
  await button(/Bakers/).click()
  const [baker, other] = [button(/^Björk Guðmundsdóttir/), button(/^Adaeze Okonkwo/)]
  await baker.click()
  await button('Back').click()
  await baker.waitFor()
  // The baker's row is there by now, so the list has loaded and a count of zero means something.
  expect(await other.count()).toBe(0)

  await page.getByRole('tab', { name: 'Home', exact: true }).click()
  await openFromMore(page, 'People')
  // A team filter left over from the profile would hide this row, and this employee has no filters
  // with which to lift it.
  await other.waitFor()
})
