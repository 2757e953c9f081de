/*
 * Goes through a manager's screens and one task, and expects the list that watchJumps hands back
 * to be empty. In both journeys spreadAnswers comes before the watched screen is opened, the watch
 * begins once the opening step has resolved, and the list is read a second after the late content
 * has appeared. The first journey gathers the jumps of its screens in one array and judges them
 * together at the end.
 */
import type { Locator } from 'playwright-core'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { spreadAnswers, watchJumps } from './harness/jumps'
import { openFromMore } from './harness/sheets'

journey(
  'what can be pressed stays where it first stood, while the rest of its screen is still coming',
  async ({ page, open, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name }).first()
    const tab = (name: string) => page.getByRole('tab', { name })
    const jumps: string[] = []
    /** Home is watched from its first button on, the others from the moment when they open. */
    const watch = async (begin: () => Promise<unknown>, content: Locator) => {
      await begin()
      // The watch must be set before the late content is awaited, or whatever that content pushes
      // aside would have moved unseen.
      const listJumps = await watchJumps(page)
      await content.waitFor()
      await page.waitForTimeout(1000)
      jumps.push(...(await listJumps()))
    }

    await open()
    await spreadAnswers(page)
    await signIn('manager')
    await watch(() => button('Clock in').waitFor(), button('See all posts'))
    await button(/^Today/).click()
    await button('Clock in').click()
    await watch(() => button('Clock out').waitFor(), page.getByText('Now', { exact: true }))
    await watch(() => tab('Time off').click(), button(/Holidays/))
    await watch(() => tab('Expenses').click(), button(/^Hotel Miramar/))
    await watch(() => openFromMore(page, 'People'), button(/^Adaeze Okonkwo/))
    await watch(() => openFromMore(page, 'Cards'), button(/^Travel/))
    await watch(() => button('Inbox').click(), button('Approve'))
    expect(jumps).toEqual([])
  },
  MORNING,
)

journey(
  'a task shows what it asks for once all above it has come',
  async ({ page, open, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await open('/tasks')
    await signIn('tasks')
    await button(/^Send us your food hygiene certificate/).waitFor()
    // Called after the list is there, so that the wait for the row stays out of it.
    await spreadAnswers(page)
    await button(/^Send us your food hygiene certificate/).click()
    const listJumps = await watchJumps(page)
    await button('Send').waitFor()
    await page.waitForTimeout(1000)
    expect(await listJumps()).toEqual([])
  },
  MORNING,
)
