import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { signOut } from './harness/signOut'

journey(
  'a manager approves what failed to be approved at first, and the one who asked finds it approved',
  async ({ page, platform, signIn: enter }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const asked = 'Alba Serrano asks for time off'
    const card = page
      .locator('div', { hasText: asked })
      .filter({ has: button('Approve') })
      .last()
    await enter('manager')
    await button('Inbox').first().click()

    const path = '/approvals/materialized_approval_flows/bulk_approve'
    await platform.next({ path, status: 500 })
    await card.getByRole('button', { name: 'Approve' }).click()
    await page.getByRole('alert').getByText('The request could not be approved').waitFor()
    await card.getByRole('button', { name: 'Approve' }).dblclick()
    await page.getByRole('alert').getByText('The request has been approved').waitFor()
    await page.getByText(asked).waitFor({ state: 'detached' })
    expect(await platform.requests(`POST ${path}`)).toHaveLength(2)

    await page.keyboard.press('Escape')
    await signOut(page)
    await enter('phone')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button(/^Jun 9 Jun 10 Holidays 2 days$/).waitFor() // no longer pending
  },
  MORNING,
)

journey(
  'a notification leads to what it speaks of, and the last one that is marked takes the dot off the inbox',
  async ({ page, platform, signIn: enter }) => {
    const unread = page.getByRole('button', { name: /^Mark as read/ })
    const dot = page.getByTestId('inbox-badge').filter({ visible: true })
    const openNotifications = async () => {
      await page.getByRole('button', { name: 'Inbox' }).first().click()
      await page.getByRole('tab', { name: /^Notifications/ }).click()
    }
    await enter('phone')
    await dot.waitFor()
    await openNotifications()
    await page.getByRole('button', { name: 'New flour from two mills', exact: true }).first().click()
    await page.getByRole('heading', { name: 'New flour from two mills', exact: true }).waitFor()
    await page.keyboard.press('Escape')
    await page.getByRole('heading', { name: 'Social' }).waitFor()

    await openNotifications()
    await page.getByRole('tab', { name: 'Notifications (3)' }).waitFor() // opened is not read
    await platform.forgetRequests()
    for (const left of [2, 1, 0]) {
      await unread.first().click()
      await page.getByRole('tab', { name: `Notifications (${left})` }).waitFor()
    }
    expect(await unread.count()).toBe(0)
    await page.keyboard.press('Escape')
    await page.getByRole('heading', { name: 'Social' }).waitFor()
    await dot.waitFor({ state: 'detached' })
    expect(await platform.requests('CountInboxNotifications')).toHaveLength(1) // that nothing is left
  },
  MORNING,
)
