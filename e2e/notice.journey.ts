/*
 * Takes the line away from an open app and gives it back, to see that a notice covers the screen
 * meanwhile and that the screen carries on afterwards. One helper frames the time without a line,
 * and another watches from inside the page what is on top in every frame. The journeys then check
 * the words being written, the focus, and the data asked for again.
 */
import type { Page } from 'playwright-core'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { openFromMore } from './harness/sheets'
import { until } from './harness/until'

const notice = (page: Page) => page.getByRole('dialog', { name: 'There is no connection' })

/**
 * The callback runs wholly under the notice: it starts once the notice shows, and the line returns
 * only after it has finished.
 */
async function passTunnel({ page, platform }: Journey, meanwhile: () => Promise<unknown>) {
  platform.expectLostLine()
  await page.context().setOffline(true)
  await notice(page).waitFor()
  await meanwhile()
  await page.context().setOffline(false)
  await notice(page).waitFor({ state: 'detached' })
}

/** Looks at every frame from now on. The result lists what was there besides the notice and a form with this field. */
async function watchFrames(page: Page, field: string) {
  // A handle keeps the set alive in the page, where the loop goes on filling it. A plain evaluate
  // would return a copy from the first moment.
  const seen = await page.evaluateHandle(label => {
    const others = new Set<string>()
    const look = () => {
      const place = document.querySelector(`[aria-label=${label}]`)?.getBoundingClientRect()
      // Asks what is uppermost at a point 20 pixels inside the field, so a cover is noticed even
      // if the field still exists beneath. Without the field, “nothing” is noted.
      const top = place && document.elementFromPoint(place.x + 20, place.y + 20)
      const isForm = top?.getAttribute('aria-label') === label
      const isNotice = !!top?.closest('[aria-modal]')
      if (!isForm && !isNotice) others.add(top?.outerHTML.slice(0, 200) ?? 'nothing')
      requestAnimationFrame(look)
    }
    look()
    return others
  }, field)
  return () => seen.evaluate(others => Array.from(others))
}

journey(
  'a lost line covers what somebody writes, and then they write on where they were',
  async walk => {
    const { page } = walk
    const words = page.getByLabel('Description')
    await walk.signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await page.getByRole('button', { name: 'Request time off' }).click()
    await words.fill('The flu and more')
    // Characters 4 to 7 are “flu”. Typing “cold” later replaces them only if focus and selection
    // have both come back; otherwise the text would differ.
    await words.evaluate((field: HTMLTextAreaElement) => field.setSelectionRange(4, 7))
    const listOthers = await watchFrames(page, 'Description')

    await passTunnel(walk, async () => {
      await page.keyboard.press('Tab')
      await page.keyboard.type('nobody reads this')
      expect(await notice(page).evaluate(dialog => dialog.contains(document.activeElement))).toBe(true)
    })
    expect(await listOthers()).toEqual([])
    await page.keyboard.type('cold')
    expect(await words.inputValue()).toBe('The cold and more')
  },
  MORNING,
)

journey(
  'a screen that stayed open shows what others have changed while the line was gone',
  async walk => {
    const { page, platform } = walk
    const manager = await callAs(platform.url, 'manager')
    const { body: me } = await manager.get('/employees/me')
    await walk.signIn('newcomer')
    await openFromMore(page, 'Calendar')
    await page.getByRole('button', { name: /5 Out of office/ }).waitFor()
    await platform.forgetRequests()
    const day = { start_on: '2026-05-20', finish_on: '2026-05-20' }
    // The leave is added while the page is offline, so 5 + 1 = 6 can appear only if the calendar
    // asks again by itself.
    await passTunnel(walk, () => manager.post('/leaves', { ...day, employee_id: me.id, leave_type_id: 5104 }))
    await page.getByRole('button', { name: /6 Out of office/ }).waitFor()
    for (const record of ['/mobile/app_version_control', '/features', '/mobile/settings']) {
      const isAsked = async () => (await platform.requests(`GET ${record}`)).length > 0
      await until(page, `${record} is asked for again`, isAsked)
    }
    expect(await platform.requests('Bootstrap')).toEqual([]) // nothing has begun anew
  },
  MORNING,
)
