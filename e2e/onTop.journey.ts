/*
 * Opens notifications on top of pages, sheets, dialogs, photos and half-written forms, and checks
 * that the new page can be reached and that the way back is right. A tap on a notification is the
 * usual disturbance; one journey ends the session instead. Whether something is uppermost is
 * mostly tested with a trial click, which does everything but press and fails when another element
 * would receive it. Seeing a heading would not be enough, as it can be in place and still be
 * covered.
 */
import type { Page } from 'playwright-core'

import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { setDevice, tapNotification } from './harness/device'
import { expenseFormOf } from './harness/expenseForm'
import { openFromMore, pressOnSheet, sheetButton } from './harness/sheets'
import { openSettings, signOutButton } from './harness/signOut'
import { until } from './harness/until'

const IN_MAY = { now: new Date('2026-05-20T09:00:00+02:00') }

/**
 * Pages further back can stay in the document with the same names in them, so the last match is
 * taken, the one added on top.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const heading = (page: Page, name: string) => page.getByRole('heading', { name }).last()

journey('what a notification opens lies over pages, sheets and questions', async walk => {
  const { page } = walk
  await walk.signIn('manager')
  await openSettings(page)
  await signOutButton(page).click()
  await page.getByRole('alertdialog').waitFor()
  await tapNotification(page, 'inbox?first')
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await heading(page, 'Inbox').click({ trial: true })
  await button(page, 'Back').click()

  await button(page, 'New at Quorvelle').click()
  await page.getByText('Trips are two places now').last().click()
  await page.getByText('Never press this.').waitFor()

  await tapNotification(page, 'inbox')
  await heading(page, 'Inbox').click({ trial: true })
  expect(new URL(page.url()).pathname).toBe('/')
  await button(page, 'Back').click()

  await page.getByRole('tab', { name: 'Expenses' }).click()
  await page.getByRole('button', { name: 'Add', exact: true }).click()
  await sheetButton(page, 'Regular expense').waitFor()
  await tapNotification(page, 'inbox?again')
  await heading(page, 'Inbox').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await heading(page, 'Inbox').click({ trial: true })
})

journey('a photo opens over its page, and makes way with it', async walk => {
  const { page } = walk
  await walk.signIn('manager')
  await openSettings(page)
  await button(page, 'New at Quorvelle').click()
  // The photo is closed by hand once, which shows that the button works, and then left open for
  // the notification to clear away.
  const picture = page.getByRole('img', { name: 'Picture' }).first()
  const photo = page.getByRole('dialog')
  await picture.click()
  await photo.getByRole('button', { name: 'Close' }).click()
  await photo.waitFor({ state: 'detached' })

  await picture.click()
  await photo.waitFor()
  await tapNotification(page, 'inbox')
  await photo.waitFor({ state: 'detached' })
  await heading(page, 'Inbox').click({ trial: true })
})

journey(
  'dialogs and sheets with an address make way, and are not what “Back” leads to',
  async walk => {
    const { page } = walk
    const dialog = page.getByRole('dialog')
    // Ends with “Back” from the inbox. Callers then check that this leads to the page below and
    // not to the dialog that was open on it.
    const showsInbox = async (notification: string) => {
      await tapNotification(page, notification)
      await dialog.waitFor({ state: 'detached' })
      await heading(page, 'Inbox').click({ trial: true })
      await button(page, 'Back').click()
    }
    await walk.signIn('employee')
    await openFromMore(page, 'Documents')
    await button(page, 'My documents').click()
    await button(page, /First day\.pdf/).click()
    await button(page, 'Delete').click()
    await dialog.getByRole('button', { name: 'Move to trash' }).waitFor()
    await showsInbox('inbox')
    await button(page, 'Delete').click({ trial: true }) // the document is open as before
    await button(page, 'Back').click()

    await openFromMore(page, 'Calendar')
    await button(page, /Out of office$/).click()
    await dialog.getByRole('button', { name: 'Valentina Rossi' }).waitFor()
    await showsInbox('inbox?again')
    await page.getByText('Wednesday 20 Today').click({ trial: true })
  },
  MORNING,
)

journey('a session that ends takes the open sheet along', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await openFromMore(page, 'Spaces')
  await button(page, 'New booking').click()
  await sheetButton(page, 'Book desk').waitFor()
  // Without a path or method this refuses whatever is asked next, so it is set only once the sheet
  // is open. The trial click at the end fails if any part of the sheet still covers the form.
  await platform.next({ status: 401, times: 1000, body: { error: 'ended' } })
  await setDevice(page, { isForeground: false })
  await setDevice(page, { isForeground: true }) // which asks for the bookings again
  const form = page.getByRole('button', { name: 'Log in', exact: true })
  await form.waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await form.click({ trial: true })
})

journey(
  'a late answer leaves the expense alone that a notification has opened meanwhile',
  async walk => {
    const { page, platform } = walk
    const form = expenseFormOf(walk)
    await form.openExpenses('spender')
    await form.addByHand()
    await page.getByLabel('Vendor name').fill('Bar Sol')
    await form.chooseToday()
    await form.choose('Category', 'Meals')
    await form.write('Doc. total amount', '12,50')
    await platform.keepSilent('POST /expenses/expensables')
    await button(page, 'Next').click()
    await pressOnSheet(sheetButton(page, 'Save'))
    // The notification must not come before the expense has been sent, or there would be no late
    // answer to test.
    await until(page, 'the expense is on its way', async () =>
      Boolean((await platform.requests('POST /expenses/expensables')).length),
    )
    // Listening starts before the silence is lifted, since the answer may come at once. It arrives
    // when another expense is on top, and the closing of the saved form must not take that one
    // away.
    const answer = page.waitForResponse(
      response => response.request().method() === 'POST' && response.url().endsWith('/expenses/expensables'),
    )
    await tapNotification(page, 'expenses/2141')
    await heading(page, 'Expense details').waitFor()
    await platform.clearNext()
    await answer
    await page.waitForTimeout(1000) // as long as a form needs to close
    await heading(page, 'Expense details').click({ trial: true })
  },
  IN_MAY,
)

journey(
  'notifications lie over the expense that somebody writes, and bring up those that are open',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    // Several expense forms are open at the same time, each with its own vendor field. Only the
    // visible one tells which form is on top, and reading a value needs a single match.
    const vendor = page.getByLabel('Vendor name').filter({ visible: true })
    const shows = (name: string) => until(page, name, async () => (await vendor.inputValue()) === name)
    const listed = page.getByRole('button', { name: /^Ferrocarriles/ }).filter({ visible: true })
    const back = () => page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click()
    await form.openExpenses('spender')
    const [coffee] = await form.read('spender', 'Café Comercial')
    const [lunch] = await form.read('spender', 'Casa Lucrecia')
    await form.addByHand()
    await vendor.fill('Bar Sol')
    await form.button(/^Document date/).click()
    const picker = page.getByTestId('datePicker')
    await picker.waitFor()

    // The open date picker has to make way too, although it belongs to a form that stays open
    // underneath with “Bar Sol” in it.
    await tapNotification(page, `expenses/${coffee?.id}`)
    await picker.waitFor({ state: 'detached' })
    await shows('Café Comercial')
    await vendor.fill('Half-written')
    await tapNotification(page, 'expenses')
    await listed.click({ trial: true })
    // Only the list has come in between, so the same expense is brought up with its unsaved words
    // and not loaded afresh.
    await tapNotification(page, `expenses/${coffee?.id}?again`)
    await shows('Half-written')

    await tapNotification(page, `expenses/${lunch?.id}`)
    await shows('Casa Lucrecia')
    await vendor.fill('Half-written, too')
    await tapNotification(page, `expenses/${coffee?.id}?later`)
    await shows('Café Comercial') // as the platform has it: what was written waits further back
    // Going back uncovers the forms in reverse order, each with what was typed into it: the second
    // expense, then the first, then the new one begun by hand.
    for (const name of ['Half-written, too', 'Half-written', 'Bar Sol']) {
      await back()
      await shows(name)
    }
  },
  IN_MAY,
)
