/*
 * Edits one's own personal data and checks what the platform has stored after saves that are slow,
 * refused or overtaken by others. Five of the seven journeys read the whole record first and
 * compare it with a later one, so a field altered by accident shows up as well as one that was
 * lost. One press on save can send two requests, `MutateEmployee` for the person and
 * `MutateBanking` for the account, and either may fail alone. Changes by others come in through a
 * test client, and a second phone stands for the same person elsewhere. Delays and failures must
 * be prepared before the request they are meant for.
 */
import type { Page } from 'playwright-core'
import { MutateBankingDocument } from '@/data/graphql/generated/operations/MutateBanking'
import { signIn as signInPast } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { pressOnSheet } from './harness/sheets'
import { openSettings } from './harness/signOut'
import { signIn } from './harness/signIn'
import { nameOf } from './harness/steps'
import { until } from './harness/until'
import { changesBetween, readWholeRecord } from './harness/wholeRecord'

const SAVED = 'Saved successfully!'
const REFUSED = 'There was an error saving your data. Please try again later.'

async function openPersonalData(page: Page) {
  await page.getByRole('button', { name: 'Personal', exact: true }).click()
  await page.getByLabel('First name').waitFor()
}

/**
 * Returns as soon as the first name is on the form. Slower parts may still be loading then, and
 * the first journey types in that gap.
 */
async function enter({ page, signIn }: Journey, person: string) {
  await signIn(person)
  await openSettings(page)
  await openPersonalData(page)
}

async function chooseOnSheet(page: Page, choice: string) {
  const sheet = page.getByRole('dialog')
  await pressOnSheet(sheet.getByText(choice, { exact: true }).first())
  // A sheet on its way out could catch the next press, so the caller goes on only when it has left
  // the document.
  await sheet.waitFor({ state: 'detached' })
}

async function chooseFormat(page: Page, format: string) {
  // The label goes on with the current format, which isn't known here, so only its beginning is
  // matched.
  await page.getByRole('button', { name: /^Account number format, / }).click()
  await chooseOnSheet(page, format)
}

async function moveTo(page: Page, country: string, search: string, label = 'Country') {
  // With its anchor and comma the pattern finds a label such as `Country, Spain`, but not `Delete,
  // Country`.
  await page.getByRole('button', { name: new RegExp(`^${label}, `) }).click()
  await page.getByRole('dialog').getByRole('textbox').fill(search)
  await chooseOnSheet(page, country)
}

/**
 * The caller names the answer it expects, so a refused save can't pass for a successful one, nor
 * the other way round.
 */
async function save(page: Page, answer: string) {
  await page.getByRole('button', { name: 'Save changes' }).click()
  const toast = page.getByRole('alert').filter({ hasText: answer })
  await toast.waitFor()
  await toast.waitFor({ state: 'detached' }) // the next one may say the same
}

/** Lets an answer that was given before another one come in after it. */
const answerLast = (page: Page, operation: string, other: string) =>
  page.route(/graphql/, async route => {
    // Other requests go on untouched, even while the chosen one is held, since each request gets
    // its own run of this handler.
    if (nameOf(route.request()) !== operation) return route.continue()
    // The platform answers now, and only the delivery waits. What comes in late is therefore the
    // record as it stood before the other operation was through.
    const response = await route.fetch()
    await page.waitForResponse(answer => /graphql/.test(answer.url()) && nameOf(answer.request()) === other)
    await route.fulfill({ response })
    // Holds back one answer only. Later requests go straight to the platform again.
    await page.unroute(/graphql/)
  })

journey('somebody moves house while answers are slow, and others change the same record', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'settled')
  // These answers take four seconds, so the first fields are typed while the form is still
  // loading. What was typed has to survive their arrival.
  await platform.next(
    { path: '/identifier_types', delay: 4000 },
    { path: '/permissions/permissions/authorize_policies', times: 5, delay: 4000 },
  )
  await enter(walk, 'settled')
  await page.getByLabel('Address line 1').fill('Rua Augusta 27')
  await page.getByLabel('Address line 2').fill('')
  await page.getByLabel('City').fill('Lisboa')
  await page.getByText('Payroll information').waitFor()
  await page.getByLabel('Postal code').fill('1100-053')
  await page.getByLabel('State or province').fill('Lisboa')
  await moveTo(page, 'Portugal', 'portu')
  const colleague = await signInPast(platform.url, 'manager')
  // Changed on the platform after the form was filled. The form still holds the old number and
  // must not send it back along with the address.
  await colleague.patch(`/employees/${String(before.id)}`, { phone_number: '+34 600 999 111' })

  await save(page, SAVED)
  // `toEqual` makes this the full list of changes: six fields from the form, and the phone number
  // from the colleague.
  expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual({
    address_line_1: 'Rua Augusta 27',
    address_line_2: '',
    city: 'Lisboa',
    postal_code: '1100-053',
    state: 'Lisboa',
    country: 'pt',
    phone_number: '+34 600 999 111',
  })
  // The save also brings the form up to date with what the colleague has changed.
  expect(await page.getByLabel('Phone number').first().inputValue()).toBe('+34 600 999 111')

  await page.getByLabel('Tax ID').fill('245 781 903') // which Portugal has given
  await save(page, SAVED)
  const { identifiers } = await readWholeRecord(platform, 'settled')
  expect(identifiers).toMatchObject([
    { country: 'pt', tax_id: '245 781 903', social_security_number: null }, // the Spanish one stays in Spain
  ])
})

journey('a number of one country stays out of the records of another', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'commuter')
  await enter(walk, 'commuter')
  const number = page.getByLabel('Social security number')
  expect(await number.inputValue()).toBe('11023456789') // of Portugal, though employed in Spain
  await number.fill('11023456780')
  // The number above was typed before the move and belongs to Portugal, while the tax ID below is
  // typed after it and belongs to Germany. One save has to bring each to its own country.
  await moveTo(page, 'Germany', 'germ')
  await page.getByLabel('Tax ID').fill('86 095 742 719')
  // The first attempt fails and the second is pressed without typing again, so the form has to
  // keep both edits and the countries they were meant for.
  await platform.next({ operation: 'MutateEmployee', status: 500, body: {} })
  await save(page, REFUSED)
  await save(page, SAVED)
  expect(changesBetween(before, await readWholeRecord(platform, 'commuter'))).toEqual({
    country: 'de',
    identifiers: [
      expect.objectContaining({
        country: 'pt',
        tax_id: '245 781 903',
        social_security_number: '11023456780',
      }),
      expect.objectContaining({ country: 'de', tax_id: '86 095 742 719', social_security_number: null }),
    ],
  })
  expect(await page.getByLabel('Tax ID').inputValue()).toBe('86 095 742 719')
  expect(await number.inputValue()).toBe(before.social_security_number) // which is left

  await moveTo(page, 'Italy', 'ital')
  await page.getByLabel('Tax ID').fill('RSSMRA85T10A562S')
  // The country is emptied before the save, yet the tax ID given for Italy must still be stored
  // under `it`.
  await page.getByRole('button', { name: 'Delete, Country' }).click()
  await save(page, SAVED)
  const { identifiers } = await readWholeRecord(platform, 'commuter')
  expect(identifiers).toMatchObject([
    { country: 'pt', tax_id: '245 781 903' },
    { country: 'de', tax_id: '86 095 742 719' },
    { country: 'it', tax_id: 'RSSMRA85T10A562S' },
  ])
})

journey('what is emptied stays empty, and what is given again is saved where it was', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'commuter')
  const number = page.getByLabel('Social security number')
  const birthday = page.getByRole('button', { name: /^Date of birth/ })
  // Both calls compare with the record as it was at the start. The second one names no birthday,
  // which proves that the very same date is back.
  const expectChanges = async (social_security_number: string, others = {}) =>
    expect(changesBetween(before, await readWholeRecord(platform, 'commuter'))).toEqual({
      ...others,
      identifiers: [expect.objectContaining({ country: 'pt', social_security_number })],
    })
  await enter(walk, 'commuter')
  // Kept to recognise the same day later. The label carries the date while there is one, and is
  // the bare name when the field is empty.
  const day = await birthday.getAttribute('aria-label')
  await number.fill('')
  await page.getByRole('button', { name: 'Delete, Date of birth' }).click()
  await save(page, SAVED)
  await expectChanges('', { birthday_on: null })
  expect(await number.inputValue()).toBe('')
  expect(await birthday.getAttribute('aria-label')).toBe('Date of birth')

  // Ends in 0 where the number at the start ended in 9, so the comparison still has a change to
  // find.
  await number.fill('11023456780')
  await birthday.click()
  await page.goBack() // from the dialog alone
  await birthday.click()
  // Whoever types two digits of the year is asked for the whole one.
  for (const typed of ['0090-05-22', String(before.birthday_on)]) {
    // The first round gives the year 0090, which must leave the dialog open, as the second round
    // types the full date into it.
    await page.getByTestId('datePicker').getByLabel('Date of birth').last().fill(typed)
    await page.getByRole('dialog').getByRole('button', { name: 'Choose' }).click()
  }
  await page.getByRole('button', { name: day ?? '' }).waitFor()
  await save(page, SAVED)
  await expectChanges('11023456780') // of Portugal, as before
})

journey('the salary goes to the new account, also after whatever is saved next', async walk => {
  const { page, platform } = walk
  const before = await readWholeRecord(platform, 'settled')
  await enter(walk, 'settled')
  const number = page.getByLabel('IBAN', { exact: true })
  await number.fill('')
  // Pressed without `save`, because the answer looked for is a message about the empty field and
  // neither of the two toasts.
  await page.getByRole('button', { name: 'Save changes' }).click()
  await page.getByText('This field is mandatory').waitFor()

  await chooseFormat(page, 'Account number + Sort code')
  await page.getByLabel('Account number', { exact: true }).fill('31926819')
  await page.getByLabel('Sort code', { exact: true }).fill('601613')
  await page.getByLabel('City').fill('Toledo')
  // Only the request for the account fails. The city is therefore stored although the page reports
  // an error, and the account has to stay in the form for the next try.
  await platform.next({ operation: 'MutateBanking', status: 500, body: {} })
  await save(page, REFUSED)
  expect(await page.getByLabel('Account number', { exact: true }).inputValue()).toBe('31926819')
  expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual({ city: 'Toledo' })

  // This is the city from the start, which is why no city is among the changes below. It also
  // gives this save something to send through `MutateEmployee` beside the account.
  await page.getByLabel('City').fill('Madrid')
  await answerLast(page, 'MutateEmployee', 'MutateBanking') // and still tell the old account
  // `answerLast` notices only an answer that comes after it has begun to wait, so the one for the
  // account is slowed down. The form then gets the new account first and the older record second,
  // and must keep the new one.
  await platform.next({ operation: 'MutateBanking', delay: 500 })
  await save(page, SAVED)
  expect(await page.getByLabel('Account number', { exact: true }).inputValue()).toBe('31926819')
  const account = {
    bank_number: '31926819',
    bank_number_format: 'sort_code_and_account_number',
    swift_bic: '601613',
  }
  expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual(account)

  await page.getByRole('button', { name: 'Back' }).click()
  await openPersonalData(page)
  expect(await page.getByLabel('Account number', { exact: true }).inputValue()).toBe('31926819')
  // Saving something else must not send the old account again, so the changes so far have to
  // stand, with the name added to them.
  await page.getByLabel('Preferred name').fill('Tani')
  await save(page, SAVED)
  const after = await readWholeRecord(platform, 'settled')
  expect(changesBetween(before, after)).toEqual({ ...account, preferred_name: 'Tani' })
})

journey(
  'one’s own data come at the second try, and an account that was given up never arrives',
  async walk => {
    const { page, platform } = walk
    // The clock may jump only when the request is out, or the jump wouldn't count towards the time
    // the page gives it.
    const untilAsked = (operation: string) =>
      until(page, `${operation} is asked`, async () => (await platform.requests(operation)).length > 0)
    // Installed before the sign-in, so that timers set from here on can be moved by hand. Between
    // the jumps time runs on as usual.
    await page.clock.install()
    await walk.signIn('settled')
    await openSettings(page)
    await platform.keepSilent('EmployeeSettings', 2)
    await page.getByRole('button', { name: 'Personal', exact: true }).click()
    await untilAsked('EmployeeSettings')
    await page.clock.fastForward(20_000)
    await page.getByRole('button', { name: 'Try again' }).waitFor()
    await platform.clearNext()
    await page.getByRole('button', { name: 'Try again' }).click()

    const number = page.getByLabel('IBAN', { exact: true })
    await number.fill('ES00 WRONG')
    await platform.keepSilent('MutateBanking')
    // Pressed without `save`, as the clock has to be moved between the press and the toast.
    await page.getByRole('button', { name: 'Save changes' }).click()
    await untilAsked('MutateBanking')
    await page.keyboard.press('Escape') // the phone's own way back would leave what is refused
    await page.clock.fastForward(20_000)
    await page.getByRole('alert').filter({ hasText: REFUSED }).waitFor()
    await number.fill('ES91 2100 0418 4502 0005 1332')
    await save(page, SAVED)
    await platform.clearNext() // now, the first one would go on
    // `ES00 WRONG` was given up by the page, so it must not replace the account that was saved
    // after it.
    expect(await readWholeRecord(platform, 'settled')).toMatchObject({
      bank_number: 'ES91 2100 0418 4502 0005 1332',
    })
  },
)

journey('a salary goes to the newest account, though each phone has seen another part of it', async walk => {
  const { page, platform, openPhone } = walk
  const before = await readWholeRecord(platform, 'settled')
  await enter(walk, 'settled')
  const { email } = await platform.person('settled')
  const otherPhone = await openPhone()
  // The other phone opens its task before the first one saves, so its form is filled from the old
  // account.
  await otherPhone.goto('/tasks')
  await signIn(otherPhone, email)
  await otherPhone.getByRole('button', { name: /^Check what we know about you/ }).click()
  await otherPhone.getByRole('button', { name: 'Mark as done' }).waitFor()

  await page.getByLabel('IBAN', { exact: true }).fill('ES7921000813610123456789')
  await save(page, SAVED)
  // Only the SWIFT/BIC is changed here. The old IBAN on this phone must not go along with it, or
  // it would undo what the first phone has just saved.
  await otherPhone.getByLabel('SWIFT/BIC').fill('BSCHESMMXXX')
  await otherPhone.getByRole('button', { name: 'Mark as done' }).click()
  await otherPhone.getByRole('button', { name: /^Check what we know about you, Completed/ }).waitFor()
  expect(changesBetween(before, await readWholeRecord(platform, 'settled'))).toEqual({
    bank_number: 'ES7921000813610123456789',
    swift_bic: 'BSCHESMMXXX',
  })
})

journey('a salary goes to an account as it stood in the form, and never to the halves of two', async walk => {
  const { page, platform } = walk
  const field = (name: string) => page.getByLabel(name, { exact: true })
  const accountOf = async () => {
    // `swift_bic` holds the second half of an account in either format, so a sort code such as
    // 200000 is read from there as well.
    const { bank_number, swift_bic } = await readWholeRecord(platform, 'settled')
    return [bank_number, swift_bic]
  }
  await enter(walk, 'settled')
  await chooseFormat(page, 'Account number + Sort code')
  await field('Account number').fill('11111111')
  await field('Sort code').fill('200000')
  await save(page, SAVED)

  const { id: employeeId } = await readWholeRecord(platform, 'settled')
  const colleague = await signInPast(platform.url, 'manager')
  const other = { accountNumber: '22222222', complementaryData: '400000' }
  await colleague.graphql(MutateBankingDocument, {
    employeeId,
    format: 'sort_code_and_account_number',
    ...other,
  })
  // Only the number is typed, while the platform now holds 22222222 with 400000. The form's own
  // pair has to go out, as 33333333 with 400000 would be an account that nobody gave.
  await field('Account number').fill('33333333')
  await save(page, SAVED)
  expect(await accountOf()).toEqual(['33333333', '200000'])

  // Whoever saves something else goes on seeing one account.
  const iban = { accountNumber: 'ES7921000813610123456789', complementaryData: 'BSCHESMMXXX' }
  await colleague.graphql(MutateBankingDocument, { employeeId, format: 'iban', ...iban })
  await field('First name').fill('Tani')
  await save(page, SAVED)
  // The colleague's IBAN is the stored account by now, but the form has to go on showing the one
  // it had, its format included.
  await page.getByRole('button', { name: 'Account number format, Account number + Sort code' }).waitFor()

  // The account is taken and the address refused; then somebody puts the old account back.
  await chooseFormat(page, 'CLABE')
  await field('CLABE').fill('032180000118359719')
  await field('City').fill('Toledo')
  // This time the request for the person fails and the one for the account goes through, so the
  // CLABE is stored although the page reports an error.
  await platform.next({ operation: 'MutateEmployee', status: 500, body: {} })
  await save(page, REFUSED)
  expect(await accountOf()).toEqual(['032180000118359719', null])
  await chooseFormat(page, 'Account number + Sort code')
  // The form has saved this very account before. Unless it counts the CLABE from the refused save
  // as stored, it would see no change and send nothing. The sort code isn't typed again, and has
  // to come back with its format.
  await field('Account number').fill('33333333')
  await save(page, SAVED)
  expect(await accountOf()).toEqual(['33333333', '200000'])
})
