/*
 * Follows notifications while something is half written and checks that the text below survives.
 * In the first journey a client beside the browser looks up the task's id, and the browser then
 * taps the notification of the very task it has open. In the second, one draft of an expense stays
 * at the bottom while linked screens come and go above it, and a last expense is saved from inside
 * a group. The steps build on one another, so none can be moved or left out alone.
 */
import { GetTaskListDocument, type GetTaskListQuery } from '@/data/graphql/generated/operations/GetTaskList'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { tapNotification } from './harness/device'
import { expenseFormOf } from './harness/expenseForm'
import { openFromMore, pressOnSheet, sheetButton } from './harness/sheets'
import { until } from './harness/until'

journey('a task’s own notification leaves alone what is written there', async walk => {
  const { page, platform } = walk
  const name = 'Check what we know about you'
  const person = await callAs(platform.url, 'settled')
  const { data } = await person.graphql(GetTaskListDocument, { search: name })
  const [task] = (data as GetTaskListQuery).tasks?.tasksConnection.nodes ?? []

  await walk.signIn('settled')
  await openFromMore(page, 'Tasks')
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click()
  await page.getByLabel('City').fill('Toro')
  await tapNotification(page, `tasks/${task?.id}/data_collection/single`)
  await page.getByLabel('Postal code').fill('49800')
  // The city was written before the tap and the postal code after it. If the tap had opened the
  // form afresh, the city would be empty here.
  expect(await page.getByLabel('City').inputValue()).toBe('Toro')
})

journey(
  'whatever leads back from a linked screen ends at the expense that somebody was writing below it',
  async walk => {
    const { page } = walk
    const form = expenseFormOf(walk)
    // Screens lower in the stack can stay in the page, and Playwright refuses to act on a locator
    // that matches twice, so only the visible field counts.
    const vendor = page.getByLabel('Vendor name').filter({ visible: true })
    const press = (name: string | RegExp) =>
      page.getByRole('button', { name }).filter({ visible: true }).click()
    const isWritten = () =>
      until(page, 'the half-written expense is back', async () => (await vendor.inputValue()) === 'Bar Sol')
    await form.openExpenses('spender')
    const grouped = (await form.read('spender', 'Ferrocarriles del Norte')).find(({ group_id }) => group_id)
    await form.addByHand()
    await vendor.fill('Bar Sol')

    await tapNotification(page, `expenses/${grouped?.id}`)
    await press('Remove from group')
    await pressOnSheet(sheetButton(page, 'Remove from group'))
    await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click()
    await page.getByRole('heading', { name: 'Expense group' }).waitFor()
    await press('Back')
    await isWritten()

    await tapNotification(page, 'expenses')
    await page.getByTestId('tab-expenses').click()
    await isWritten()
    await press('Back')

    await page.getByRole('tab', { name: /^Groups/ }).click()
    await press(/^Trade fair/)
    await tapNotification(page, 'expenses?again')
    await form.addByHand()
    // Another name than the draft's, so that the button pressed at the end can't belong to Bar
    // Sol.
    await vendor.fill('Bar Luna')
    await press('Next')
    await pressOnSheet(sheetButton(page, 'Save'))
    await press(/^Bar Luna/)
  },
  { now: new Date('2026-05-20T09:00:00+02:00') },
)
