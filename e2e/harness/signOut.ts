import type { Page } from 'playwright-core'

/** Most people find the settings behind "More". */
export async function openSettings(page: Page) {
  const settings = page.getByTestId('tab-settings')
  const more = page.getByTestId('tab-more')
  await settings.or(more).first().waitFor()
  if (await settings.isVisible()) return settings.click()
  await more.click()
  await settings.click()
  await settings.waitFor({ state: 'detached' }) // or the next look would find it on the sheet that leaves
}

/** Signs out as a person does it. */
export async function signOut(page: Page) {
  await openSettings(page)
  await page.getByRole('button', { name: 'Log out' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
}
