/*
 * Opens tasks about contracts as people with different rights, changes fields and compares the
 * whole record before and after. The snapshots are taken before the first change, and
 * `changesBetween` is compared exactly, so a field that was altered by accident fails a journey
 * just as a missing one does. The helpers for choices and days find a field by its button, whose
 * name consists of the label, a comma and the current value.
 */
import type { Page } from 'playwright-core'
import { journey, type Journey } from './harness'
import { pressOnSheet } from './harness/sheets'
import { changesBetween, readWholeRecord } from './harness/wholeRecord'

async function openTask({ page, open, signIn }: Journey, person: string, name: string) {
  await open('/tasks')
  await signIn(person)
  // The name becomes the start of a pattern, so it must hold no characters that are special in
  // regular expressions.
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click()
  await page.getByRole('button', { name: 'Mark as done' }).waitFor()
}

async function choose(page: Page, field: string, choice: string) {
  await page
    .getByRole('button', { name: new RegExp(`^${field}, `) })
    .first()
    .click()
  const sheet = page.getByRole('dialog')
  await pressOnSheet(sheet.getByText(choice, { exact: true }).first())
  // The sheet has to be gone before the next field is pressed, or it could still lie over it.
  await sheet.waitFor({ state: 'detached' })
}

/**
 * `day` is what the date field takes, such as 2015-03-02, and `shown` is how the button words it
 * afterwards, here March 02, 2015. Waiting for that name proves that the form has taken the day.
 */
async function chooseDay(page: Page, field: string, day: string, shown: string) {
  await page
    .getByRole('button', { name: new RegExp(`^${field}, `) })
    .first()
    .click()
  const dialog = page.getByRole('dialog', { name: field })
  await dialog.getByLabel(field).fill(day)
  await dialog.getByRole('button', { name: 'Choose' }).click()
  await page.getByRole('button', { name: `${field}, ${shown}`, exact: true }).waitFor()
}

const markAsDone = (page: Page) => page.getByRole('button', { name: 'Mark as done' }).click()

journey('who has no contract finds nothing to put right in it, and closes the task', async walk => {
  await openTask(walk, 'contractless', 'Read your contract')
  await markAsDone(walk.page)
  await walk.page.getByRole('button', { name: /^Read your contract, Completed/ }).waitFor()
})

journey('who may only read a contract closes the task, also after a slip that was taken back', async walk => {
  const { page } = walk
  await openTask(walk, 'settled', 'Read your contract')
  const saturday = page.getByRole('checkbox', { name: 'Saturday' })
  await saturday.click()
  // The box must show its new state before it is pressed again, so that the two clicks are a real
  // change and its reversal.
  await saturday.and(page.locator('[aria-checked=true]')).waitFor()
  await saturday.click()
  await saturday.and(page.locator('[aria-checked=false]')).waitFor()
  await markAsDone(page)
  await page.getByRole('button', { name: /^Read your contract, Completed/ }).waitFor()
})

journey('a contract is corrected at the second try: it says what was typed, and nothing else', async walk => {
  const { page, platform } = walk
  const task = 'Check what Aitana’s contract says'
  const readBoth = () => Promise.all(['manager', 'settled'].map(key => readWholeRecord(platform, key)))
  const [manager = {}, employee = {}] = await readBoth()
  // Every call also checks that the manager's own record is untouched, which would catch a
  // correction saved under the person who makes it. What it returns concerns the employee alone.
  const changes = async () => {
    const [managerNow = {}, employeeNow = {}] = await readBoth()
    expect(changesBetween(manager, managerNow)).toEqual({})
    return changesBetween(employee, employeeNow)
  }

  await openTask(walk, 'manager', task)
  await chooseDay(page, 'Start date', '2030-01-01', 'January 01, 2030')
  await markAsDone(page)
  await page.getByText('Start date cannot be after effective date.').waitFor()
  await page.getByRole('button', { name: 'OK' }).click()
  await chooseDay(page, 'Start date', '2015-03-02', 'March 02, 2015')

  await choose(page, 'Role', 'Baker')
  // Nobody chooses a level here: it follows from the role, and its id is therefore among the
  // expected changes.
  await page.getByRole('button', { name: 'Level, Base · Baker' }).waitFor()
  // Amounts are typed with a decimal comma and recorded in hundredths: 29000,50 becomes 2,900,050,
  // 37,5 hours become 3750 and 13,75 becomes 1375.
  await page.getByLabel('Gross salary').fill('29000,50')
  await page.getByLabel('Contract hours', { exact: true }).fill('a few')
  await page.getByText('This field must be a number').waitFor()
  await page.getByLabel('Contract hours', { exact: true }).fill('37,5')
  await page.getByRole('checkbox', { name: 'Saturday' }).click()
  await page.getByLabel('Night shift bonus').fill('13,75')
  await choose(page, 'Pay group', 'Management')

  // The save is refused once. The empty difference afterwards shows that no part of the form was
  // written.
  await platform.next({ operation: 'FixContractVersion', errors: [{ type: 'invalid', message: 'Not now' }] })
  await markAsDone(page)
  await page.getByRole('alert').filter({ hasText: 'There was an error saving your data' }).waitFor()
  expect(await changes()).toEqual({})

  // Nothing is typed again, so the second press has to send what the form kept after the refusal.
  await markAsDone(page)
  await page.getByRole('button', { name: `${task}, Completed` }).waitFor()
  expect(await changes()).toEqual({
    'contract 1: starts_on': '2015-03-02',
    'contract 1: job_catalog_level_id': 9401,
    'contract 1: salary_amount': 2_900_050,
    'contract 1: working_hours': 3750,
    'contract 1: working_week_days': 'monday,tuesday,wednesday,thursday,friday,saturday',
    'contract 1: Night shift bonus': 1375,
    'contract 1: Pay group': 3,
  })
})

journey(
  'who isn’t told somebody’s pay and hours corrects the contract, and leaves them as they are',
  async walk => {
    const { page, platform } = walk
    const before = await readWholeRecord(platform, 'person1')
    await openTask(walk, 'person12', 'Check what Ai’s contract says')
    await page.getByLabel('Preferred job title').fill('Chocolatier')
    // The field is missing for this person. Since the title is the single change expected below, a
    // save that sent hidden pay or hours as blank would be noticed.
    expect(await page.getByLabel('Gross salary').count()).toBe(0)
    await markAsDone(page)
    await page.getByRole('button', { name: /, Completed/ }).waitFor()
    expect(changesBetween(before, await readWholeRecord(platform, 'person1'))).toEqual({
      'contract 1: job_title': 'Chocolatier',
    })
  },
)
