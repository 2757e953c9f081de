import type { Page } from 'playwright-core'

const PATIENCE = 30_000

/** Tries again and again until something is so, and says what never was. */
export async function until(page: Page, what: string, isSo: () => Promise<boolean>) {
  const end = Date.now() + PATIENCE
  while (!(await isSo())) {
    if (Date.now() > end) throw new Error(`Waited in vain until ${what}`)
    await page.waitForTimeout(100)
  }
}
