/*
 * Fills in tasks that collect personal data and checks what reaches the platform, while requests
 * fail, hang or overlap with leaving the screen. The page shows what people see, and a separate
 * client asks the platform itself whether a task is completed and what the records hold. Snapshots
 * come before the typing, so that the difference at the end names each changed field and no other.
 * Requests are held with `keepSilent` and let go with `clearNext`, which gives a journey time to
 * act in the middle of a save or an upload.
 */
import type { Page } from 'playwright-core'
import { GetTaskListDocument, type GetTaskListQuery } from '@/data/graphql/generated/operations/GetTaskList'
import { signIn as signInPast } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { pressOnSheet } from './harness/sheets'
import { changesBetween, readWholeRecord } from './harness/wholeRecord'

const REFUSED = 'There was an error saving your data. Please try again later.'
const ABOUT_ONESELF = 'Check what we know about you'
const ABOUT_FRIEDERIKE = 'Fill in what Friederike-Charlotte couldn’t'
const ABOUT_AITANA = 'Check what Aitana’s contract says'
const UNREADABLE = 'Tell us more'

/**
 * The pattern is open at its end, so it finds the row both before and after ", Completed" is added
 * to its name.
 */
const taskRow = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) })
const saveAndLeave = (page: Page) => page.getByRole('button', { name: 'Save', exact: true })
const markAsDone = (page: Page) => page.getByRole('button', { name: 'Mark as done' })

async function openTask({ page, open, signIn }: Journey, person: string, name: string) {
  await open('/tasks')
  await signIn(person)
  await taskRow(page, name).click()
  await page.getByRole('heading', { name }).waitFor()
}

/**
 * Asks the platform through a client of its own, so a page that shows completion too early cannot
 * mislead it. The first task found by name counts, and finding none gives false.
 */
async function isCompleted({ platform }: Journey, person: string, name: string) {
  const { data } = await (
    await signInPast(platform.url, person)
  ).graphql(GetTaskListDocument, { search: name })
  const [task] = (data as GetTaskListQuery).tasks?.tasksConnection.nodes ?? []
  return !!task?.completedAt
}

journey(
  'somebody completes a task about themselves, though the bank account is refused at first',
  async walk => {
    const { page, platform } = walk
    const before = await readWholeRecord(platform, 'settled')
    await openTask(walk, 'settled', UNREADABLE)
    await page.getByRole('heading', { name: '0 comments' }).waitFor()
    // This task cannot be completed here, so the button must be missing. The comments heading is
    // awaited first, because `count` does not wait and would also be 0 on a page that is still
    // loading.
    expect(await markAsDone(page).count()).toBe(0)
    await page.getByRole('button', { name: 'Back' }).click()

    await taskRow(page, ABOUT_ONESELF).click()
    await markAsDone(page).waitFor() // with numbers that were stored in ways in which nobody could type them here
    await page.getByLabel('City').fill('Toro')
    await page.getByLabel('Type of IRPF (%)').fill('150')
    await page.getByText('This field must be a number').waitFor()
    await page.keyboard.press('Escape') // ends the writing
    await page.keyboard.press('Escape') // the phone's own way back
    await page.getByRole('button', { name: "Don't save" }).waitFor()
    // With 150 in the percentage field the form cannot be saved, so the question on leaving offers
    // "Don't save" and "Cancel", but no "Save".
    expect(await saveAndLeave(page).count()).toBe(0)
    await page.getByRole('button', { name: 'Cancel' }).click()

    await page.getByLabel('Type of IRPF (%)').fill('16')
    await page.getByLabel('IBAN', { exact: true }).fill('ES7921000813610123456789')
    // Just the bank account is refused. The city and the tax rate are saved all the same, with 16
    // percent recorded as 1600, and the task stays open.
    await platform.next({ operation: 'MutateBanking', status: 500, body: {} })
    await markAsDone(page).click()
    await page.getByRole('alert').getByText(REFUSED).waitFor()
    const accepted = { city: 'Toro', irpf: 1600 }
    expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual(accepted)
    expect(await isCompleted(walk, 'settled', ABOUT_ONESELF)).toBe(false)

    // The last letters count, though somebody leaves right after them. Here they take back what was saved.
    await page.getByLabel('City').fill(String(before.city))
    await page.getByRole('button', { name: 'Back' }).click()
    await saveAndLeave(page).click()
    await page.getByRole('button', { name: `${ABOUT_ONESELF}, Completed` }).waitFor()
    expect(await page.getByText(REFUSED).count()).toBe(0)
    expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual({
      irpf: accepted.irpf,
      bank_number: 'ES7921000813610123456789',
    })
    expect(await isCompleted(walk, 'settled', ABOUT_ONESELF)).toBe(true)
  },
)

journey(
  'a manager completes a task about her report, and nobody’s data end up with somebody else',
  async walk => {
    const { page, platform } = walk
    // The manager's record is read along with her report's, to show that nothing typed about the
    // one lands with the other.
    const readBoth = async () => ({
      manager: await readWholeRecord(platform, 'manager'),
      report: await readWholeRecord(platform, 'abroad'),
    })
    const before = await readBoth()
    // The first failure brings up "Try again" in place of the form, and the journey has to press
    // it before it can type.
    await platform.next(
      { operation: 'EmployeeSettings', status: 500, body: {} },
      { method: 'GET', path: '/payroll_employees/identifiers', status: 403, body: {} }, // does without them
    )
    await openTask(walk, 'manager', ABOUT_FRIEDERIKE)
    const tryAgain = page.getByRole('button', { name: 'Try again' })
    await tryAgain.waitFor()
    expect(await markAsDone(page).count()).toBe(0)
    await tryAgain.click()

    await page.getByLabel('Last name').fill('Brandenburg')
    // Two fields bear this name. The first is her own number and the last that of her contact, as
    // the two numbers in the expected record show.
    await page.getByRole('textbox', { name: 'Phone number' }).first().fill('030 901820')
    // Without `exact` the label would also match "Last name".
    await page.getByLabel('Name', { exact: true }).fill('Jonas Brandenburg')
    await page.getByRole('textbox', { name: 'Phone number' }).last().fill('030 901821')
    await page.getByLabel('Tax ID').fill('245 781 903') // of the country that she has moved to
    await page.getByRole('button', { name: /^Country, / }).click()
    const countries = page.getByRole('dialog')
    await countries.getByRole('textbox').fill('portu')
    await pressOnSheet(countries.getByText('Portugal', { exact: true }))
    await countries.waitFor({ state: 'detached' })
    await page.getByRole('switch', { name: 'Has a key to the shop' }).click()
    await markAsDone(page).click()
    await page.getByRole('button', { name: `${ABOUT_FRIEDERIKE}, Completed` }).waitFor()

    const after = await readBoth()
    expect(changesBetween(before.manager, after.manager)).toEqual({})
    // The full name was not typed; it follows from the new last name. The identifiers are compared
    // in part, so other properties of that entry do not matter.
    expect(changesBetween(before.report, after.report)).toEqual({
      last_name: 'Brandenburg',
      full_name: 'Friederike-Charlotte Brandenburg',
      phone_number: '030 901820',
      country: 'pt',
      contact_name: 'Jonas Brandenburg',
      contact_number: '030 901821',
      identifiers: [expect.objectContaining({ country: 'pt', tax_id: '245 781 903' })],
      'Has a key to the shop': true,
    })
  },
)

journey(
  'what was typed for one colleague waits there, and stays out of the record of the next',
  async walk => {
    const { page, platform, signIn } = walk
    const manager = await signInPast(platform.url, 'manager')
    // Finds the task's id through the separate client and opens its link as the phone would, so
    // the screen changes without passing through the list.
    const openLinkTo = async (name: string) => {
      const { data } = await manager.graphql(GetTaskListDocument, { search: name })
      const id = (data as GetTaskListQuery).tasks?.tasksConnection.nodes[0]?.id
      await page.evaluate(
        path => window.__device?.openLink(`quorvelle://${path}`),
        `tasks/${id}/data_collection/workflow`,
      )
      await page.getByRole('heading', { name }).waitFor()
    }
    const before = await readWholeRecord(platform, 'settled')
    await signIn('manager')
    await page.getByRole('tab', { name: 'Home', exact: true }).waitFor()
    // The order matters: with Aitana's task opened before, the second visit can show it at once,
    // right after an IBAN was typed for somebody else.
    await openLinkTo(ABOUT_AITANA) // from now on it is there at once
    await openLinkTo(ABOUT_FRIEDERIKE)
    await page.getByLabel('IBAN', { exact: true }).fill('DE02120300000000202051')
    await openLinkTo(ABOUT_AITANA)
    // Screens opened earlier can still be in the page, so the last button is the one on top.
    await markAsDone(page).last().click()
    await page.getByRole('heading', { name: ABOUT_AITANA }).waitFor({ state: 'detached' })
    // No difference at all means that the IBAN typed for the other colleague did not get into this
    // record.
    expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual({})

    // A trial click makes all the checks of a click without pressing. It therefore waits until the
    // heading is visible and no longer covered.
    await page.getByRole('heading', { name: ABOUT_FRIEDERIKE }).click({ trial: true }) // which lay below
    expect(await page.getByLabel('IBAN', { exact: true }).inputValue()).toBe('DE02120300000000202051')
  },
)

journey('whoever leaves a task while it is being saved is asked nothing, and finds it done', async walk => {
  const { page, platform } = walk
  await openTask(walk, 'settled', ABOUT_ONESELF)
  await page.getByLabel('IBAN', { exact: true }).fill('ES7921000813610123456789')
  await platform.keepSilent('MutateBanking')
  // The wait is set up before the press, since a request sent before anybody listens would be
  // missed. Once it resolves, the save is surely under way.
  const saving = page.waitForRequest(request => /MutateBanking/.test(request.postData() ?? ''))
  await markAsDone(page).click()
  await saving
  await page.keyboard.press('Escape') // the phone's own way back, which has to wait with everything else
  await page.evaluate(() => window.__device?.openLink('quorvelle://tasks'))
  await taskRow(page, ABOUT_ONESELF).waitFor()
  // The answer is still held back here, so the task is open on the platform although its screen
  // has been left. Letting the answer go below completes it.
  expect(await isCompleted(walk, 'settled', ABOUT_ONESELF)).toBe(false)
  expect(await page.getByRole('button', { name: "Don't save" }).count()).toBe(0)
  await platform.clearNext()
  await page.getByRole('button', { name: `${ABOUT_ONESELF}, Completed` }).waitFor()
  expect(await isCompleted(walk, 'settled', ABOUT_ONESELF)).toBe(true)
})

journey('a paper on its way keeps its task open, also for whoever comes back to it meanwhile', async walk => {
  const { page, platform } = walk
  const paper = page.getByRole('button', { name: /ID card\.txt/ }).first()
  await openTask(walk, 'settled', ABOUT_ONESELF)
  await markAsDone(page).waitFor()
  await platform.keepSilent('BulkUploadTaskDocument')
  await page.getByRole('button', { name: 'Upload your ID' }).click()
  // The chooser is awaited from before the press that opens it, or its event could pass unnoticed.
  const chooser = page.waitForEvent('filechooser')
  await pressOnSheet(page.getByRole('button', { name: 'Select existing document' }))
  const buffer = Buffer.from('Aitana Robles')
  await (await chooser).setFiles({ name: 'ID card.txt', mimeType: 'text/plain', buffer })
  await page.getByText('Processing document').first().waitFor()
  await page.getByLabel('City').fill('Toro')
  await page.getByRole('button', { name: 'Back' }).click()
  // Saving and leaving while the paper is still on its way must not complete the task. Its row is
  // opened again below.
  await saveAndLeave(page).click()

  await taskRow(page, ABOUT_ONESELF).click()
  await page.getByText('Processing document').first().waitFor()
  // The disabled button stands for the upload that goes on, and the paper can be opened once
  // `clearNext` has let that upload finish.
  await page.getByRole('button', { name: 'Loading...', disabled: true }).waitFor()
  await platform.clearNext()
  await paper.click()
  await page.getByRole('button', { name: 'More', exact: true }).click()
  // Removing a paper uses the same operation as uploading one. The refusal has to leave the paper
  // in place, and the task can still be completed afterwards.
  await platform.next({ operation: 'BulkUploadTaskDocument', errors: [{ message: 'No' }] })
  await pressOnSheet(page.getByRole('button', { name: 'Remove file' }))
  await page.getByRole('alert').getByText('An error has occurred').waitFor()
  await paper.waitFor()
  await markAsDone(page).click()
  await page.getByRole('button', { name: `${ABOUT_ONESELF}, Completed` }).waitFor()
})
