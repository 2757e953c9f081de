/*
 * Journeys through the form that asks for time off, with its files, while answers fail, get lost
 * or come late. Answers are queued on the scripted platform before the press that uses them up,
 * and afterwards both the screen and the platform's list of requests are checked. The screen shows
 * what people are told, and the counts show that a repeated press did not create a second leave or
 * document. The queued answers and the request counts carry over from one step to the next within
 * a journey, so its steps can't be reordered freely.
 */
import type { Page } from 'playwright-core'
import { decide, signIn as enterApart } from '~/sandbox/testClient'
import { journey } from './harness'
import { MORNING } from './harness/clockWidget'
import { sheetButton, pressOnSheet } from './harness/sheets'

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/** Answers the phone's own picker, which no page can draw. */
async function attach(page: Page, from: string, file: { name: string; mimeType: string; buffer: Buffer }) {
  await page.getByRole('button', { name: 'Add new document' }).click()
  // The chooser is awaited together with the press that opens it. Awaiting the press first could
  // miss the event.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: from }).click(),
  ])
  await chooser.setFiles(file)
}

journey(
  'ill since this morning: photo and note arrive once, whatever goes wrong on the way',
  async ({ page, platform, signIn }) => {
    // Names match by part here, so 'Sick leave' also finds a longer label that contains it. Where
    // that would be ambiguous, the full name is asked for with exact.
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()

    await button(/^Leave type/).click()
    await button('Sick leave').click()
    await page.getByLabel('Description').fill('The flu')
    await attach(page, 'Take a picture', { name: 'IMG_7.png', mimeType: 'image/png', buffer: PIXEL })
    // The photo went in as IMG_7.png but is listed under a name that the app gives it, while the
    // PDF keeps its own.
    await page.getByText('Picture.png').waitFor()
    const note = { name: 'Doctor.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
    await attach(page, 'Select existing document', note)
    await page.getByText('Doctor.pdf').waitFor()

    await button('Delegate approver (optional), Choose a substitute').click()
    await button(/Chidi Eze/).click()
    await button('Delegate approver (optional), Chidi Eze').waitFor()

    // First no answer comes at all, and the form doesn't wait for ever.
    await platform.next({ path: '/leaves', method: 'POST', delay: 60_000, status: 503 })
    // Set up before the press. The clock may only be moved once the request is out, as the form's
    // own time limit runs from there.
    const unanswered = page.waitForRequest(/\/leaves$/)
    await button('Save changes').click()
    await unanswered
    // Moves the page's clock, not the real one: the form gives up after at most 20 seconds of its
    // own time, though the answer would take 60.
    await page.clock.fastForward(20_000)
    const failure = page.getByText('An error has occurred')
    await failure.waitFor()
    // The notice goes away by itself within these four seconds, so a later wait for it can't be
    // met by this old one.
    await page.clock.fastForward(4000)
    await failure.waitFor({ state: 'detached' })
    expect(await page.getByLabel('Description').inputValue()).toBe('The flu')

    // Then the platform doesn't want the days, and then does what it is asked without being heard, but for one file.
    const errors = { start_on: ['The company is closed on this day'] }
    // Each path uses up its answers in order. The first press gets the 422. On the second the
    // leave is stored without the app hearing so, and the two files meet a 500 and a lost answer.
    // The third press has to finish only what is missing.
    await platform.next(
      { path: '/leaves', method: 'POST', status: 422, body: { errors } },
      { path: '/leaves', method: 'POST', lose: true },
      { path: '/documents', method: 'POST', status: 500 },
      { path: '/documents', method: 'POST', lose: true },
    )
    await button('Save changes').click()
    await page.getByText('The company is closed on this day').waitFor()
    await button('Save changes').click()
    await failure.waitFor()
    expect(await page.getByLabel('Description').inputValue()).toBe('The flu')
    await button('Save changes').click()

    await button(/Sick leave.*Pending/).waitFor()
    expect(await failure.count()).toBe(0) // all is saved by now
    await button(/Sick leave.*Pending/).click()
    await page.getByText('Picture.png').waitFor()
    await page.getByText('Doctor.pdf').waitFor()
    await button('Delegate approver (optional), Chidi Eze').waitFor() // read back as the platform keeps it
    const statuses = async (call: string) => (await platform.requests(call)).map(({ status }) => status)
    // The first request, the one without an answer, is cut off. The lost one counts as 200 because
    // the platform did carry it out, and no further request follows it.
    expect((await statuses('POST /leaves')).slice(1)).toEqual([422, 200])
    // Three requests for two files: one refused, one stored unheard, and one repeat of the refused
    // file. Sorting keeps the order in which they ran out of the check.
    expect((await statuses('POST /documents')).sort()).toEqual([200, 200, 500])

    // Somebody thinks better of it, and leaves by the phone's own button.
    await page.getByLabel('Description').fill('Nothing')
    await page.getByRole('tab', { name: 'Half day' }).click()
    await page.keyboard.press('Escape')
    await button(/Sick leave 1 day Pending/).click()
    expect(await page.getByLabel('Description').inputValue()).toBe('The flu')
    expect(await page.getByRole('tab', { name: 'Days' }).getAttribute('aria-selected')).toBe('true')
    // Changes that were left behind without saving must not reach the platform.
    expect((await platform.requests()).filter(({ method }) => method === 'PUT')).toEqual([])

    // Both deletions are carried out but their answers are lost, and still the file and the leave
    // have to disappear from the screen.
    await platform.loseAnswer('POST /documents/move_to_trash_bin')
    await platform.loseAnswer('DELETE /leaves/*')
    await button('Delete, Doctor.pdf').click()
    await pressOnSheet(sheetButton(page, 'Delete'))
    await page.getByText('Doctor.pdf').waitFor({ state: 'detached' })
    // Exact, because 'Delete, Picture.png' is still on the form and contains the same word.
    await page.getByRole('button', { name: 'Delete', exact: true }).click()
    await button('Request time off').waitFor()
    expect(await button(/Sick leave/).count()).toBe(0)
  },
  MORNING,
)

journey(
  'a leave is asked for once, with its note, whatever the line does meanwhile',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const description = page.getByLabel('Description')
    const openForm = async () => {
      await page.getByRole('tab', { name: 'Time off' }).click()
      await button('Request time off').click()
      await description.waitFor()
    }
    // Without a day the form keeps the start that it proposes. The holidays below each name their
    // own day, which later tells them apart in the list.
    const fill = async (type: string, words: string, day?: string) => {
      await button(/^Leave type/).click()
      await page.getByRole('button', { name: type, exact: true }).click()
      await description.fill(words)
      if (!day) return
      await button(/^Starting from/).click()
      const days = page.getByRole('dialog')
      await days.getByLabel('Starting from').last().fill(day)
      await days.getByRole('button', { name: 'Choose' }).click()
    }
    /** The line is gone for a moment, while what the app has asked for goes on. */
    const passTunnel = async () => {
      const notice = page.getByRole('heading', { name: 'There is no connection' })
      // Only the app's question whether there is a line is cut off. Setting the whole context
      // offline would also break the request that has to survive the tunnel.
      await page.route('**/livez', request => request.abort())
      await page.evaluate(() => dispatchEvent(new Event('offline')))
      await notice.waitFor()
      // Taken away before the online event, or the question asked on that event would be cut off
      // too.
      await page.unroute('**/livez')
      await page.evaluate(() => dispatchEvent(new Event('online')))
      await notice.waitFor({ state: 'detached' })
    }
    // Returns when the request is out but not yet answered, which leaves the caller up to six
    // seconds to act in between.
    const sendLate = async () => {
      await platform.next({ path: '/leaves', method: 'POST', hold: 6000 })
      // The method is compared as well, since the list of leaves is read from the same path with
      // GET.
      const isSent = page.waitForRequest(
        request => request.method() === 'POST' && /\/leaves$/.test(request.url()),
      )
      await button('Save changes').click()
      await isSent
    }
    platform.expectLostLine()
    await signIn('employee')

    // The form waits through the tunnel, and closes with the answer.
    await openForm()
    await fill('Sick leave', 'The flu')
    const note = { name: 'Doctor.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
    await attach(page, 'Select existing document', note)
    await page.getByText('Doctor.pdf').waitFor()
    await sendLate()
    await passTunnel()
    // Nobody has left the form, so the list can only be pressed if the form closed itself when the
    // answer came.
    await button(/Sick leave.*Pending/).click()
    await page.getByText('Doctor.pdf').waitFor()
    expect(await platform.requests('POST /leaves')).toHaveLength(1)
    expect(await platform.requests('POST /documents')).toHaveLength(1)
    await page.keyboard.press('Escape')

    // Arrived unheard, it is found by the next press.
    await openForm()
    await fill('Holidays', 'The sea', '2026-05-25')
    await platform.loseAnswer('POST /leaves')
    // The leave is stored by then. Losing the next two reads of the list keeps the app from
    // finding it at once, so that the failure shows.
    await platform.next({ path: '/leaves', method: 'GET', drop: true, times: 2 })
    await button('Save changes').click()
    await page.getByText('An error has occurred').waitFor()
    await passTunnel()
    expect(await description.inputValue()).toBe('The sea')
    await button('Save changes').click()
    await button(/May 25.*Holidays.*Pending/).waitFor()
    // One is the sick leave from before and one is this holiday: the second press sent no new
    // request.
    expect(await platform.requests('POST /leaves')).toHaveLength(2)

    // Whoever goes back before the answer finds the next form empty, and asks for another leave.
    await openForm()
    await fill('Holidays', 'The mountains', '2026-05-26')
    await sendLate()
    await button('Back').click()
    await openForm()
    // The mountains are still on their way here, and neither their text nor their answer may end
    // up in the new form.
    expect(await description.inputValue()).toBe('')
    await fill('Holidays', 'The lakes', '2026-05-27')
    await button('Save changes').click()
    await button(/May 27.*Holidays.*Pending/).waitFor()
    await button(/May 26.*Holidays.*Pending/).click()
    await description.waitFor()
    expect(await description.inputValue()).toBe('The mountains')
  },
  MORNING,
)

journey(
  'certificates arrive once: also when the form is left while one goes up, or the leave is decided meanwhile',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const photo = { name: 'IMG_7.png', mimeType: 'image/png', buffer: PIXEL }
    await signIn('employee')
    await page.getByRole('tab', { name: 'Time off' }).click()
    await button('Request time off').click()
    await button(/^Leave type/).click()
    await button('Sick leave').click()
    // Leaves the form while the upload waits for its answer. With a status the upload ends in that
    // failure, without one it succeeds once it is let go.
    const sendAndGoBack = async (status?: number) => {
      await attach(page, 'Take a picture', photo)
      await platform.next({ path: '/documents', method: 'POST', delay: 60_000, status })
      const isSent = page.waitForRequest(
        request => request.method() === 'POST' && /\/documents$/.test(request.url()),
      )
      await button('Save changes').click()
      await isSent
      await button('Back').click()
      await button(/Sick leave.*Pending/).waitFor()
    }
    await sendAndGoBack(500)
    // Ends the long delay, so the failure arrives while the list is on the screen and has to be
    // reported there.
    await platform.clearNext()
    await page.getByText(/^Something that you have just changed is not saved yet/).waitFor()
    await button(/Sick leave.*Pending/).click()
    await sendAndGoBack()
    await button(/Sick leave.*Pending/).click()
    await page.getByText('Uploading').waitFor()
    await platform.clearNext()
    await button('Delete, Picture.png').waitFor()
    // The first upload failed and the second was kept, so two attempts leave one picture.
    expect(await page.getByText('Picture.png').count()).toBe(1)

    await page.getByLabel('Description').fill('The flu')
    await attach(page, 'Take a picture', photo)
    // The manager decides directly on the platform, past this page, so the open form still takes
    // the leave for undecided and its change is refused.
    await decide(await enterApart(platform.url, 'manager'), 'approve', 'Elías')
    platform.expectRefusal('/leaves')
    await button('Save changes').click()
    await page.getByText('An error has occurred').waitFor()
    await button('Save changes').click()
    // The label ends after the length, with no 'Pending' behind it: the leave has been decided.
    await button(/Sick leave 1 day$/).click()
    await page.getByText('Picture 2.png').waitFor()
    expect(await page.getByLabel('Description').inputValue()).toBe('') // what was decided stays as it was
    // The failed upload, its successful repeat and the second picture, which arrives although the
    // leave itself can't be changed any more.
    expect(await platform.requests('POST /documents')).toHaveLength(3)
  },
  MORNING,
)
