/*
 * Scrolls a list of a thousand rows in the component catalogue and counts how many are in the
 * page. Rows must appear while the list moves, and few may exist at rest or when the screen is
 * hidden in mid-scroll.
 */
import { journey } from './harness'

journey(
  'a list of a thousand people draws only those in sight, also behind another tab',
  async ({ page, open }) => {
    // Registered before opening, since the page's own scripts read it as they start.
    await page.addInitScript(() => (window.__launchArguments = { catalogue: 'true' }))
    await open('/?story=Long%20lists/A%20thousand%20people&frame=off')
    const rows = page.getByText('Sachbearbeitung', { exact: false })
    await page.getByText('Ada Lovelace 1', { exact: true }).waitFor()
    const isDrawnOnItsWay = await page.evaluate(async () => {
      const list = Array.from(document.querySelectorAll('*')).find(
        ({ scrollHeight, clientHeight }) => clientHeight > 0 && scrollHeight > 10 * clientHeight,
      )
      for (let frame = 0; list && frame < 200; frame += 1) {
        // Thirty quick frames cover 1,800 pixels. Up to 170 slow ones follow, during which a row
        // has to turn up at the probed point.
        list.scrollTop += frame < 30 ? 60 : 1
        await new Promise(requestAnimationFrame)
        if (frame >= 30 && document.elementFromPoint(200, 500)?.closest('[role=button]')) return true
      }
      return false
    })
    expect(isDrawnOnItsWay).toBe(true)
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 1000)
    await page.getByText('Ada del Río 49', { exact: true }).waitFor()
    const drawn = await rows.count()
    expect(drawn).toBeLessThan(60)

    const root = page.locator('#root')
    await root.evaluate(async element => {
      const list = Array.from(element.querySelectorAll('*')).find(({ scrollTop }) => scrollTop > 0)
      if (list) list.scrollTop += 1
      await new Promise(requestAnimationFrame)
      element.style.display = 'none' // as the tabs do with the screens behind, here while the list still moves
    })
    // Gives the hidden list time to draw too much, if it were going to.
    await page.waitForTimeout(500)
    expect(await rows.count()).toBeLessThan(60)

    await root.evaluate(element => (element.style.display = 'flex'))
    await page.getByText('Ada del Río 49', { exact: true }).waitFor({ timeout: 5000 })
  },
)
