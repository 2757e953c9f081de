import type { Page } from 'playwright-core'

/** Signs out as a person does it: by the settings, which most people find behind "More". */
export async function signOut(page: Page) {
  const settings = page.getByTestId('tab-settings')
  if (!(await settings.isVisible())) await page.getByTestId('tab-more').click()
  await settings.click()
  await page.getByRole('button', { name: 'Log out' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
}
