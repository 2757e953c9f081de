/*
 * Changes a person's profile on the screen and checks the result against the whole record on the
 * platform. A record is read before the change and again after saving, and changesBetween has to
 * give exactly the fields that were meant, so a field that changes along with them fails the walk
 * too. Between the two readings the form is opened, filled in and saved, at times with a refusal
 * set up for the first try.
 */
import type { Page } from 'playwright-core'
import { journey, type Journey } from './harness'
import { pressOnSheet } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { changesBetween, readWholeRecord } from './harness/wholeRecord'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const save = (page: Page) => button(page, 'Save changes').click()

async function openProfile({ page, signIn }: Journey, person: string) {
  await signIn(person)
  await openSettings(page)
  await button(page, 'Profile').click()
  await button(page, 'Save changes').waitFor()
}

/** Each choice comes up on a sheet of its own, and the next one can't be pressed before that has gone. */
async function choose(page: Page, field: RegExp, choice: string) {
  await button(page, field).first().click()
  const sheet = page.getByRole('dialog')
  // The choice is looked for inside the sheet, since the same words can also stand on the form
  // behind it.
  await pressOnSheet(sheet.getByText(choice, { exact: true }).first())
  await sheet.waitFor({ state: 'detached' })
}

const expectToast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text }).waitFor()

const SAVED = 'Saved successfully!'
const REFUSED = 'There was an error saving your data. Please try again later.'

journey('somebody gets another manager and workplace, at the second try, and nothing else', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'peoplelead')
  await openProfile(walk, 'peoplelead')
  await choose(page, /^Manager, /, 'Alba Serrano') // the first of the two: the other one answers for time off
  await choose(page, /^Workplace, /, 'La Palma')

  // Meets the first save and not the second, which goes through with the same choices.
  await platform.next({ operation: 'MutateEmployee', status: 500, body: {} })
  await save(page)
  await expectToast(page, REFUSED)
  // After the refusal the record is untouched, while the form still shows the new manager, so
  // nothing has to be chosen again.
  expect(changesBetween(before, await readWholeRecord(platform, 'peoplelead'))).toEqual({})
  await button(page, /^Manager, Alba Serrano/).waitFor()

  await save(page)
  await expectToast(page, SAVED)
  // The manager picked by name above is the person 'phone', so the expected id comes from that
  // record and isn't written down here.
  const newManager = await readWholeRecord(platform, 'phone')
  const after = await readWholeRecord(platform, 'peoplelead')
  expect(changesBetween(before, after)).toEqual({ manager_id: newManager.id, location_id: 52 })
  await button(page, /^Workplace, La Palma/).waitFor()
})

journey('a followed link chooses nobody’s manager', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'peoplelead')
  const { id } = await readWholeRecord(platform, 'phone')
  await openProfile(walk, 'peoplelead')
  // Kept as it reads now, to be compared after saving without naming the manager here.
  const manager = await button(page, /^Manager, /)
    .first()
    .getAttribute('aria-label')
  // The link names the manager's field and a real employee's id, so it can't fail merely for
  // pointing at nobody.
  await page.evaluate(
    link => window.__device?.openLink(link),
    `quorvelle://?employeeSelectorFieldName=managerId&selectedEmployeeId=${String(id)}`,
  )
  await page.waitForTimeout(1000) // nothing shows that it has come
  // Another field is changed so that there is something to save; a manager taken from the link
  // would then show up in the record next to location_id.
  await choose(page, /^Workplace, /, 'La Palma')
  await save(page)
  await expectToast(page, SAVED)
  expect(
    await button(page, /^Manager, /)
      .first()
      .getAttribute('aria-label'),
  ).toBe(manager)
  expect(changesBetween(before, await readWholeRecord(platform, 'peoplelead'))).toEqual({ location_id: 52 })
})

journey('the company’s own fields are filled in, and each amount stays what it was typed as', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'settled')
  await openProfile(walk, 'settled')
  const ticket = page.getByLabel('Monthly bus ticket')
  // Words are turned down on the form itself, with a message at the field.
  await ticket.fill('a lot')
  await save(page)
  await page.getByText('This field must be a number').waitFor()
  await ticket.fill('34,56')
  await page.getByLabel('Allergies').fill('Sesame')
  await choose(page, /^Size of the apron/, 'XL')
  await page.getByRole('switch', { name: 'May be seen in our photos' }).click()

  // The platform refuses a value once. Its own words reach the toast, and the amount stays as
  // typed, comma included.
  const errors = { value: ['is more than a year costs'] }
  await platform.next({ path: '/custom_fields/values/*', status: 422, body: { errors } })
  await save(page)
  await expectToast(page, 'is more than a year costs')
  expect(await ticket.inputValue()).toBe('34,56')

  await save(page)
  await expectToast(page, SAVED)
  // Once saved, the field shows the amount with a point: '34,56' has become '34.56', and the
  // record holds it as 3456.
  expect(await ticket.inputValue()).toBe('34.56')
  // The old toast has to be gone first, or the next wait for the same words would be met by it
  // before the new save is through.
  await page.getByText(SAVED).waitFor({ state: 'detached' })
  const changes = {
    'Monthly bus ticket': 3456,
    Allergies: 'Sesame',
    'Size of the apron': 4,
    'May be seen in our photos': true,
  }
  expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual(changes)

  // A whole number is scaled like one with decimals: '35' becomes 3500, not 35. The other three
  // changes must still be there unchanged.
  await ticket.fill('35')
  await save(page)
  await expectToast(page, SAVED)
  const after = changesBetween(before, await readWholeRecord(platform, 'settled'))
  expect(after).toEqual({ ...changes, 'Monthly bus ticket': 3500 })

  await page.getByText(SAVED).waitFor({ state: 'detached' })
  // Emptying a text is a change too, and the field must not fill up again with 'Sesame' after
  // saving.
  await page.getByLabel('Allergies').fill('')
  await save(page)
  await expectToast(page, SAVED)
  expect(await page.getByLabel('Allergies').inputValue()).toBe('')
})
