import type { Page } from 'playwright-core'
import { until } from './until'

/** Every seeded person has this one; the sandbox prints it too. */
export const SEEDED_PASSWORD = 'quorvelle'

/** Fills the sign-in form as a person would. The page must already show it. */
export async function signIn(page: Page, email: string, password = SEEDED_PASSWORD) {
  const address = page.getByLabel('Email address')
  await until(page, 'the address stands there alone', async () => {
    await address.fill(email) // faster than any finger: the last person's address may come in between
    return (await address.inputValue()) === email
  })
  await page.getByLabel('Password', { exact: true }).fill(password)
  await page.getByRole('button', { name: 'Log in', exact: true }).click()
}
