import type { Page } from 'playwright-core'
import { journey } from './harness'
import { signIn } from './harness/signIn'

const greeting = (page: Page) => page.getByRole('heading', { name: 'Welcome back' })
const form = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })

journey('a person signs in, is still signed in after a reload, and signs out', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  const { name } = await platform.person('employee')
  const [firstName = ''] = name.split(' ')
  await page.getByRole('heading', { name: `Welcome back, ${firstName}` }).waitFor()

  await page.reload()
  await greeting(page).waitFor()

  await page.getByRole('button', { name: 'Log out' }).click()
  await form(page).waitFor()
  expect(await platform.requests('DELETE /sessions')).toHaveLength(1)

  await page.reload()
  await form(page).waitFor()
})

journey('a refused sign-in says why and keeps what was typed', async ({ page, platform, open }) => {
  platform.expectRefusal('/users/api/sign_in')
  await open()
  await signIn(page, 'employee@quorvelle.test', 'wrong')
  await page.getByRole('alert').waitFor()
  expect(await page.getByLabel('Email address').inputValue()).toBe('employee@quorvelle.test')
})

journey('a session that ends in mid-use signs out once, after the next sign-in too', async walk => {
  const { page, platform } = walk
  for (let round = 1; round <= 2; round += 1) {
    await platform.forgetRequests()
    await platform.next({ method: 'GET', path: '/features', status: 401, body: { error: 'ended' } })
    await walk.signIn('employee')
    await greeting(page).waitFor()
    await form(page).waitFor()
    expect(await platform.requests('DELETE /sessions')).toHaveLength(1)
  }
})
