/*
 * Two browser journeys through a learner's trainings: one filters the courses, marks a session
 * attended, clears that again and reaches sessions from Home and from a deep link; the other
 * uploads a certificate. Both test failure in the same way: a refusal is queued on the platform
 * just before the press that sends the request, the error alert is awaited, and the step is
 * repeated with success. That order matters, because a queued refusal meets the next request of
 * its operation.
 */
import { writeSample } from '~/sandbox/domains/files/samples'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { leaveSheets, openFromMore, pressOnSheet } from './harness/sheets'

const SOURDOUGH = 'Sourdough from the first bubble to the last crumb'
const FILENAME = 'Licence.pdf'
const refusal = { type: 'invalid', message: 'No' }

journey(
  'a course is found by its name, its next session attended and taken back, and another one leaves it alone',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const sheet = page.getByRole('dialog')
    const sessionIsOpen = (name: string) => sheet.getByRole('heading', { name, exact: true }).waitFor()
    const openNextSession = async () => {
      await button('Next session').click()
      await sessionIsOpen('Two days at the mill')
    }
    await signIn('learner')
    await openFromMore(page, 'Trainings')
    // Waited for first, so that its disappearance below comes from the search and not from a list
    // that had yet to load. The word "bubble" occurs in the sourdough title.
    await button(/^Food safety/).waitFor()
    await button('Search').click()
    await page.getByRole('textbox', { name: 'Search' }).fill('bubble')
    await button(/^Food safety/).waitFor({ state: 'detached' })
    await button(SOURDOUGH).click()

    await openNextSession()
    await platform.next({ operation: 'UpdateSessionAttendances', errors: [refusal] })
    await pressOnSheet(sheet.getByRole('button', { name: 'Attended', exact: true }))
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    // The same button is pressed again, so the refusal must have left the sheet open and the
    // session not attended.
    await sheet.getByRole('button', { name: 'Attended', exact: true }).click()
    await sheet.getByText('Session attended').waitFor()
    await leaveSheets(page)
    expect(await button('Next session').count()).toBe(0) // the others have no date, or are for others

    await button(/^Two days at the mill/).click()
    await pressOnSheet(sheet.getByRole('button', { name: 'Update attendance' }))
    await pressOnSheet(sheet.getByRole('button', { name: 'Clear selection' }))
    await sheet.getByRole('button', { name: 'Not attended' }).waitFor()
    await leaveSheets(page)

    await page.getByRole('tab', { name: 'Home' }).click()
    await button(/^Workshop/).click()
    await sessionIsOpen('Workshop')
    expect(await sheet.count()).toBe(1)
    await leaveSheets(page)
    await openFromMore(page, 'Trainings')
    await page.getByRole('heading', { name: SOURDOUGH }).waitFor() // the other course has such a button too
    await openNextSession()
    await leaveSheets(page)

    const link = 'quorvelle://my-trainings/2202/detail?sessionId=2304'
    await page.evaluate(address => window.__device?.openLink(address), link)
    await sessionIsOpen('Workshop')
    await sheet.getByText('Speaking with customers').waitFor()
    await page.evaluate(address => window.__device?.openLink(address), link) // the session lies open already
    await page.waitForTimeout(1000) // as long as a sheet needs to leave
    // A trial click makes the checks of a click without clicking: the text must be visible, still
    // and uncovered, so a sheet that has closed or is on its way out fails here.
    await sheet.getByText('Speaking with customers').click({ trial: true })
  },
  MORNING,
)

journey('a certificate is refused, taken, and opens again after a reload', async walk => {
  const { page, platform, open, signIn } = walk
  const { contentType, bytes } = writeSample(FILENAME, 'May lift two tons')
  const certificate = page.getByRole('button', { name: FILENAME })
  const upload = async () => {
    // Listening starts before the presses and the promise is awaited after them; a chooser that
    // opened before anybody listened would be lost.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Upload certificate' }).click()
    await pressOnSheet(page.getByRole('button', { name: 'Choose from files' }))
    await (await chooser).setFiles({ name: FILENAME, mimeType: contentType, buffer: bytes })
  }
  const openCourse = async () => {
    await open('/my-trainings/2206/detail') // nobody has planned a session for it yet
    await page.getByRole('heading', { name: 'Forklift licence' }).waitFor()
  }
  await signIn('learner')
  await page.getByRole('tab', { name: 'Home' }).waitFor()
  await openCourse()
  await platform.next({ operation: 'CreateTrainingMembershipFiles', errors: [refusal] })
  await upload()
  await page.getByRole('alert').getByText('There was an error uploading the certificate').waitFor()
  // The count below does not wait, so the upload has to be over before zero certificates mean
  // anything.
  await page.getByText('Uploading certificate...').waitFor({ state: 'detached' })
  expect(await certificate.count()).toBe(0)
  await platform.loseAnswer('CreateTrainingMembershipFiles')
  await upload()
  await page.getByRole('alert').getByText('Certificate uploaded successfully').waitFor()
  // waitFor fails when two elements match, so a second copy of the certificate would end the
  // journey here.
  await certificate.waitFor()

  await openCourse()
  await certificate.click()
  await page.getByRole('img', { name: 'May lift two tons' }).waitFor()
})
