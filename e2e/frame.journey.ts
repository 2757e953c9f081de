import type { Page } from 'playwright-core'

import { journey } from './harness'

const STORY = '/?frame=off&story=' + encodeURIComponent('Screen with everything/WithDays')

/** A finger that moves in a straight line; `meanwhile` runs before it lets go. */
async function drag(
  page: Page,
  from: [number, number],
  to: [number, number],
  meanwhile?: () => Promise<void>,
) {
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', way: number) => {
    const [x, y] = [from[0] + (to[0] - from[0]) * way, from[1] + (to[1] - from[1]) * way]
    return client.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }
  await touch('touchStart', 0)
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', step / 10)
    await page.waitForTimeout(16)
  }
  await meanwhile?.()
  await client.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

journey(
  'a screen is swiped from week to week, pulled to refresh, searched and left',
  async ({ page, open }) => {
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await open(STORY)
    const day = (name: string) => page.getByRole('button', { name, exact: true })
    await day('March 18, 2026').waitFor()

    await drag(page, [300, 100], [100, 100])
    await day('March 25, 2026').waitFor()
    await drag(page, [100, 100], [330, 100]) // a browser would go back a page, were the swipe not claimed
    await day('March 18, 2026').waitFor()

    const spinner = page.getByRole('progressbar')
    await drag(page, [200, 300], [200, 560], () => spinner.waitFor())
    await spinner.waitFor({ state: 'detached' })

    await page.getByRole('button', { name: 'Search' }).click()
    await page.getByRole('textbox', { name: 'Search' }).fill('girona')
    await page.getByText('Hotel, two nights').first().waitFor({ state: 'detached' })
    await page.getByText('Train to Girona').first().click()

    await page.getByText('Handed in yesterday').waitFor()
    await page.keyboard.press('Escape') // the device's back button
    await page.getByText('Handed in yesterday').waitFor({ state: 'detached' })
    await page.getByRole('button', { name: 'Cancel' }).click()
    await page.getByText('Hotel, two nights').first().waitFor()
  },
  { now: new Date('2026-03-18T10:00:00+01:00') },
)
