import type { Locator, Page } from 'playwright-core'
import { until } from './until'

/** A button of the open sheet, also of one that is yet to come: the screen below may have one of that name too. */
export const sheetButton = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true })

/** Presses something on a sheet that still slides up: a press below the page's edge would push the whole page up. */
export async function pressOnSheet(target: Locator) {
  const page = target.page()
  const bottom = page.viewportSize()?.height ?? Infinity
  await until(page, `${target} has come up into sight`, async () => {
    const box = await target.boundingBox()
    return !!box && box.y + box.height <= bottom
  })
  await target.click()
}

/** Opens a tab that the bar has no room for. */
export async function openFromMore(page: Page, name: string) {
  await page.getByRole('tab', { name: 'More', exact: true }).click()
  await pressOnSheet(sheetButton(page, name))
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

/** Long enough for a sheet to leave on a busy machine. */
const LEAVES_WITHIN = 3000

/**
 * Goes back from every sheet. One that has come uninvited stays until it has been up for a moment, and a press too many
 * would leave the screen below: so it is repeated only where nothing has come of the last one.
 */
export async function leaveSheets(page: Page) {
  const sheets = page.getByRole('dialog')
  let open = await sheets.count()
  let pressedAt = 0
  await until(page, 'every sheet has gone', async () => {
    const stillOpen = await sheets.count()
    if (stillOpen && (stillOpen < open || Date.now() - pressedAt > LEAVES_WITHIN)) {
      await hasComeToRest(sheets.last())
      if ((await sheets.count()) < stillOpen) return false // it was on its way out
      await page.keyboard.press('Escape')
      pressedAt = Date.now()
    }
    open = stillOpen
    return !stillOpen
  })
}

/** How far below the page's top the open sheet begins. Its element itself is as large as the page all along. */
const topOf = (sheet: Locator) =>
  sheet.evaluateAll(([dialog]) => {
    const parts = Array.from(dialog?.querySelectorAll('*') ?? [])
    const tops = parts.map(part => part.getBoundingClientRect().top)
    return Math.min(window.innerHeight, ...tops.filter(top => top > 0))
  })

export async function hasComeToRest(sheet: Locator) {
  const page = sheet.page()
  const bottom = page.viewportSize()?.height ?? Infinity
  let last = bottom
  await until(page, `${sheet} has come to rest`, async () => {
    const [before, now] = [last, await topOf(sheet)]
    last = now
    return (now === before && now < bottom) || !(await sheet.count())
  })
}
