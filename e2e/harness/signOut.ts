import type { Page } from 'playwright-core'
import { pressOnSheet } from './sheets'

/** Most people find the settings behind "More". */
export async function openSettings(page: Page) {
  const bar = page.getByTestId('TabNavigator') // a sheet of tabs may still be leaving
  const settings = page.getByTestId('tab-settings')
  const more = bar.getByTestId('tab-more')
  await more.or(bar.getByTestId('tab-settings')).first().waitFor()
  if (!(await more.isVisible())) return settings.click()
  await more.click()
  await pressOnSheet(settings)
  await settings.waitFor({ state: 'detached' }) // or the next look would find it on the sheet that leaves
}

/** Stands on the settings only. */
export const signOutButton = (page: Page) => page.getByRole('button', { name: 'Logout', exact: true })

/** Signs out as a person does it. */
export async function signOut(page: Page) {
  await openSettings(page)
  await signOutButton(page).click()
  await page.getByRole('button', { name: 'Yes' }).click()
}
