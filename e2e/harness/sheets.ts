import type { Locator, Page } from 'playwright-core'

/** Presses something on a sheet that still slides up: a press below the page's edge would push the whole page up. */
export async function pressOnSheet(target: Locator) {
  const isInSight = async () => ((await target.boundingBox())?.y ?? Infinity) < 850
  while (!(await isInSight())) await target.page().waitForTimeout(50)
  await target.click()
}

/** Opens a tab that the bar has no room for. */
export async function openFromMore(page: Page, name: string) {
  await page.getByRole('tab', { name: 'More', exact: true }).click()
  await pressOnSheet(page.getByRole('dialog').getByRole('button', { name, exact: true }))
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

/** Goes back from every sheet; that does nothing until a sheet has come to rest. */
export async function leaveSheets(page: Page) {
  while (await page.getByRole('dialog').count()) {
    await page.keyboard.press('Escape')
    await page.waitForTimeout(50)
  }
}
