/*
 * Walks through the documents: reading, sharing, deleting, opening by link, and what different
 * people are offered. `documentsOf` supplies the steps the journeys share. What the screen shows
 * is compared with what the platform holds, which is read or changed through a second session that
 * the app knows nothing of. Absence is checked by counting, which doesn't wait, so something on
 * the same screen is waited for first.
 */
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { pauseClock, runClockUntil } from './harness/pauseClock'
import { openFromMore } from './harness/sheets'
import { signOut } from './harness/signOut'
import { swipeUpFrom } from './harness/touch'

const documentsOf = ({ page, platform }: Journey) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  return {
    button,
    back: () => button('Back').click(),
    async openTab() {
      await openFromMore(page, 'Documents')
      await button('My documents').waitFor()
    },
    /** The pages of a PDF tell what is written on them. */
    waitForPage: (text: string) => page.getByRole('img', { name: text }).waitFor(),
    // Signs in afresh over HTTP and reads the list from the platform, so the result doesn't depend
    // on what the app has kept or shown.
    async readOwn(): Promise<{ id: number; filename: string }[]> {
      return (await (await callAs(platform.url, 'employee')).get('/documents')).body
    },
  }
}

journey(
  'a payslip is read and shared, an old paper goes to the bin, and a link opens a new one',
  async walk => {
    const { page, platform, signIn } = walk
    const { button, back, openTab, readOwn, waitForPage } = documentsOf(walk)
    await signIn('employee')
    await openTab()
    // Measured before the press, because this button is gone by the time the second tap lands on
    // its place.
    const place = await button('My documents').boundingBox()
    // With the clock stopped, time advances only as far as the shelf's appearance. The second tap
    // then falls into that very moment instead of some while later.
    await pauseClock(page)
    await button('My documents').click()
    await runClockUntil(page, 'the shelf is there', () => button(/Payslips/).isVisible())
    await page.mouse.click(200, (place?.y ?? 0) + 20) // the second of two taps opens nothing of what has just come
    await page.clock.resume()
    await button(/Payslips/).dblclick()
    await button(/Nómina/)
      .first()
      .waitFor()
    expect(await page.evaluate(() => getSelection()?.toString())).toBe('') // nor marks all that is written there
    await button(/Nómina/)
      .first()
      .click()
    await waitForPage('Nómina')
    // The wait for the download is set up before the press that starts it, so that a quick one
    // isn't missed.
    const saved = page.waitForEvent('download')
    await button('Share').click()
    // The accented letter comes out as an underscore in the suggested name: `Nómina` becomes
    // `N_mina`.
    expect((await saved).suggestedFilename()).toMatch(/^N_mina.*\.pdf$/)
    await back()
    await back()

    await button(/First day\.pdf/).click()
    await button('Delete').click()
    const question = page.getByRole('dialog')
    await swipeUpFrom(question.getByRole('heading')) // only a press closes it
    // One failure is prepared, so the first press is refused and the second goes through. In
    // between, the question must stay open and the paper must still be on the platform.
    await platform.next({ path: '/documents/move_to_trash_bin', status: 500 })
    await question.getByRole('button', { name: 'Move to trash' }).click()
    await page.getByText('An error has occurred').waitFor()
    expect((await readOwn()).map(({ filename }) => filename)).toContain('First day.pdf')
    await question.getByRole('button', { name: 'Move to trash' }).click()
    await button(/Payslips/).waitFor()
    expect(await button(/First day\.pdf/).count()).toBe(0)
    expect((await readOwn()).map(({ filename }) => filename)).not.toContain('First day.pdf')

    const form = new FormData()
    form.append('filename', 'Christmas shifts.txt')
    // The file itself is called `shifts.txt`, while the separate `filename` field gives the name
    // that the app is expected to show.
    form.append('file', new Blob(['Nobody works on the 25th'], { type: 'text/plain' }), 'shifts.txt')
    const { id } = (await (await callAs(platform.url, 'employee')).post('/documents', form)).body
    await page.evaluate(address => window.__device?.openLink(address), `quorvelle://documents/${id}`)
    await page.getByText('Christmas shifts.txt').filter({ visible: true }).waitFor()
    await page.getByText('No preview available').waitFor()
    await back()
    await button(/Payslips/).waitFor() // the shelf that was open before
  },
  MORNING,
)

// An onlooker and a manager open the same tab one after the other, and the spaces, papers and
// buttons each of them gets are compared.
journey('everybody finds the spaces that are theirs, and the buttons that they may press', async walk => {
  const { page, signIn } = walk
  const { button, back, openTab } = documentsOf(walk)
  // Counting answers at once, so a screen that is still loading would look as if it offered
  // nothing. Call this after a wait for something on the same screen.
  const isOffered = async (name: string) => (await button(name).count()) > 0

  await signIn('onlooker')
  await openTab()
  expect(await isOffered('Internal company documents')).toBe(false)
  await button('My documents').click()
  await button(/Modelo 145/).waitFor()
  expect(await button(/IMSS/).count()).toBe(0) // for people in Mexico
  expect(await isOffered('Add document')).toBe(false)
  await button(/First day\.pdf/).click()
  await button('Share').waitFor()
  expect(await isOffered('Delete')).toBe(false)
  await back() // its actions lie over the tabs
  await signOut(page)

  await signIn('manager')
  await openTab()
  await button('Internal company documents').click()
  await button('Add document').waitFor()
  await button(/Management/).click()
  await button(/Plan\.pdf/).click()
  await button('Delete').waitFor()
  // Three steps back: from the paper to its folder, from the folder to the space, and from there
  // to the list of spaces.
  for (let level = 0; level < 3; level += 1) await back()
  await button('Public company documents').click()
  await button(/Templates/).click()
  await button(/Expense sheet\.xlsx/).waitFor()
  expect(await isOffered('Add document')).toBe(false) // the folder is for reading only
})

journey(
  'what others have put on a shelf or withdrawn from it is so after one look at a paper',
  async walk => {
    const { page, platform, signIn } = walk
    const { button, back, openTab, readOwn, waitForPage } = documentsOf(walk)
    // This second session makes the changes that the open app isn't told about.
    const own = await callAs(platform.url, 'employee')
    const add = (filename: string) => {
      const form = new FormData()
      form.append('filename', filename)
      form.append('file', new Blob(['Nobody works on the 25th'], { type: 'text/plain' }), 'shifts.txt')
      return own.post('/documents', form)
    }
    await signIn('employee')
    await openTab()
    await button('My documents').click()
    await button(/First day\.pdf/).waitFor()

    await add('Christmas shifts.txt')
    const id = (await readOwn()).find(({ filename }) => filename === 'First day.pdf')?.id
    await own.post('/documents/move_to_trash_bin', { document_ids: [id] })
    // The shelf on the screen is out of date and still lists the paper. Opening it fails, and that
    // failure has to bring the list up to date in both directions: the withdrawn paper goes, the
    // added one comes.
    await button(/First day\.pdf/).click()
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    await button(/First day\.pdf/).waitFor({ state: 'detached' })
    await button(/Christmas shifts\.txt/).waitFor()

    await button(/Payslips/).click()
    await button(/Nómina/)
      .first()
      .click()
    await waitForPage('Nómina')
    // The folder's id is taken from a payslip already in it. The new paper is posted without a
    // folder and then moved there, while the app is showing a payslip.
    const { folder_id } = (await own.get('/documents')).body.find(({ filename }: { filename: string }) =>
      filename.startsWith('Nómina'),
    )
    const { body: added } = await add('Bonus.txt')
    await own.patch(`/documents/${added.id}`, { folder_id })
    // Here nothing fails: returning from a paper that opened well must refresh the folder too.
    await back()
    await button(/Bonus\.txt/).waitFor()
  },
)
