import type { Page } from 'playwright-core'

/** Every seeded person has this one; the sandbox prints it too. */
export const SEEDED_PASSWORD = 'quorvelle'

/** Fills the sign-in form as a person would. The page must already show it. */
export async function signIn(page: Page, email: string, password = SEEDED_PASSWORD) {
  await page.getByLabel('Email address').fill(email)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await page.getByRole('button', { name: 'Log in', exact: true }).click()
}
