import type { Page } from 'playwright-core'

const PATIENCE = 30_000

/** Tries again and again until something is so, and says what never was. */
export async function until(page: Page, what: string, isSo: () => Promise<boolean>) {
  const end = Date.now() + PATIENCE
  let isLast = false // a single look may take longer than that, and shows how things were when it began
  while (!(await isSo())) {
    if (isLast) throw new Error(`Waited in vain until ${what}`)
    await page.waitForTimeout(100)
    isLast = Date.now() > end
  }
}
