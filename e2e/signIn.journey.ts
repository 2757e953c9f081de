/*
 * Signs in by each route the app offers: password, second factor, expired password, outside
 * account and company page. Each journey opens the app signed out, and most provoke a failure
 * first, to check that the message appears and that the same screen can still be used to get in.
 * Refusals by the platform are announced before the step that causes them. The Home tab is the
 * common proof of success.
 */
import type { Page } from 'playwright-core'
import { journey } from './harness'
import { SEEDED_PASSWORD, signIn } from './harness/signIn'

const waitForHome = (page: Page) => page.getByRole('tab', { name: 'Home' }).waitFor()
const problem = (page: Page) => page.getByRole('alert')

/** Presses something that opens a provider's page, and gives that page. */
async function openProvider(page: Page, button: string) {
  // Listening begins before the press, since a popup that opens at once would otherwise be missed.
  const provider = page.waitForEvent('popup')
  await page.getByRole('button', { name: button, exact: true }).click()
  return provider
}

journey('a wrong password says so, what was typed stays, and Enter is enough', async walk => {
  const { page, platform, open } = walk
  platform.expectRefusal('/users/api/sign_in')
  await open()
  const email = page.getByLabel('Email address')
  await email.pressSequentially(' employee@quorvelle.test ')
  await email.press('Enter')
  // These keys go to whatever has the focus, so the password arrives only if Enter has moved on
  // from the address.
  await page.keyboard.type('wrong')
  await page.keyboard.press('Enter')
  await problem(page).getByText('Invalid email or password.').waitFor()
  // The address was typed with a space at either end; it must be kept, but without them.
  expect(await email.inputValue()).toBe('employee@quorvelle.test')

  const password = page.getByLabel('Password', { exact: true })
  await page.getByRole('button', { name: 'Show password' }).click()
  expect(await password.getAttribute('type')).not.toBe('password')
  // Showing the password changes the type of the field and must not empty it.
  expect(await password.inputValue()).toBe('wrong')
  await password.fill(SEEDED_PASSWORD)
  await password.press('Enter')
  await waitForHome(page)
})

journey('a second factor is asked for again after a wrong code', async ({ page, platform, open }) => {
  platform.expectRefusal('/users/api/sign_in/mfa')
  await open()
  await signIn(page, 'mfa@quorvelle.test')
  const code = page.getByLabel('Validation code')
  await code.fill('000000')
  await page.getByRole('button', { name: 'Validate code' }).click()
  await problem(page).getByText('The validation code entered is not correct').waitFor()
  expect(await code.inputValue()).toBe('000000')
  // The space makes this seven characters, and the code must be accepted all the same.
  await code.fill('123 456') // as some apps copy it
  await code.press('Enter')
  await waitForHome(page)
})

journey('an expired password is replaced once the platform likes the new one', async walk => {
  const { page, platform, open } = walk
  platform.expectRefusal('/users/api/sign_in/password_expired')
  await open()
  await signIn(page, 'expired@quorvelle.test')
  await page.getByLabel('Current password').fill(SEEDED_PASSWORD)
  await page.getByLabel('New password', { exact: true }).fill('Another-Password-1')
  const confirmation = page.getByLabel('Confirm new password')
  await confirmation.fill('Another-Password-2')
  await page.getByRole('button', { name: 'Change password' }).click()
  await problem(page).getByText('The two new passwords differ.').waitFor()
  // Only the confirmation is typed again, so this succeeds only if the current and the new
  // password were kept after the complaint.
  await confirmation.fill('Another-Password-1')
  await confirmation.press('Enter')
  await waitForHome(page)
})

journey('an account elsewhere signs in, unless its page is refused or closed', async ({ page, open }) => {
  await open()
  const email = page.getByLabel('Email address')
  // Left unfinished on purpose: it is read again after the provider's page is closed, to show that
  // a failed attempt does not clear the form.
  await email.fill('half@typed')

  const closed = await openProvider(page, 'Sign in with Google')
  await closed.getByRole('heading', { name: 'Sign in with Google' }).waitFor()
  await closed.close()
  await problem(page).getByText('Google login was not successful').waitFor()
  expect(await email.inputValue()).toBe('half@typed')

  const refused = await openProvider(page, 'Sign in with Microsoft')
  await refused.getByRole('link', { name: 'Refuse' }).click()
  await problem(page).getByText('Microsoft login was not successful').waitFor()

  // The provider that was closed before is tried again, so an earlier failure must not block a
  // later attempt.
  const approved = await openProvider(page, 'Sign in with Google')
  await approved.getByRole('link', { name: 'Continue as Marta Quintana' }).click()
  await waitForHome(page)
})

journey('an e-mail address leads to the company’s own sign-in page', async ({ page, platform, open }) => {
  await open()
  await page.getByRole('button', { name: 'Sign in with SAML SSO' }).click()
  await page.getByRole('heading', { name: 'Sign in with SSO' }).waitFor()
  const email = page.getByRole('textbox', { name: 'Email address' })
  const button = page.getByRole('button', { name: 'Log in', exact: true })
  await email.fill('stranger@elsewhere.test')
  await button.click()
  await problem(page).getByText('The SAML connection couldn’t be established').waitFor()

  // Address and name come from the same person, because the address selects the company's page and
  // the name is on the link to press there.
  const { email: known, name } = await platform.person('employee')
  await email.fill(known)
  const provider = page.waitForEvent('popup')
  await button.click()
  await (await provider).getByRole('link', { name: `Continue as ${name}` }).click()
  await waitForHome(page)
})
