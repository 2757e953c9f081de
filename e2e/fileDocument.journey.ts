/*
 * Files, corrects and throws away documents through the app, and checks that a paper arrives once
 * and with its details whatever happens on the way. A journey signs in, opens the shelf with
 * openShelf and then goes through pickPhoto or openDocument to the details form. Failures are set
 * on platform or on the browser's connection before Save is tapped. Papers are opened again
 * afterwards to compare what was kept, and the recorded requests tell how often something was
 * sent. A second client session stands for the same person at another device.
 */
import type { Locator, Page } from 'playwright-core'
import { signIn as signInPast } from '~/sandbox/testClient'
import { journey } from './harness'

/**
 * Serves the file chooser as well as the upload that is made past the app, so both send the same
 * picture.
 */
const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

/**
 * Needs somebody signed in. 'Documents' is matched exactly because 'My documents' contains it too.
 */
async function openShelf(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click()
  await page.getByRole('button', { name: 'Documents', exact: true }).click()
  await button(page, /^My documents/).click()
}

/**
 * Expects the list of documents and leaves the new photo's details open, unsaved. The name is the
 * same at every call, which the journeys about repeated filing rely on.
 */
async function pickPhoto(page: Page) {
  await button(page, 'Add document').click()
  // Listening starts before the tap, as the event could otherwise be over before anybody waits for
  // it.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    button(page, 'Take a picture').click(),
  ])
  await chooser.setFiles({ name: 'IMG_7.png', mimeType: 'image/png', buffer: PIXEL })
}

/** At the very end of its row. */
async function pressBeside(control: Locator) {
  // The box is measured from the visible part of the page, and the mouse clicks there too, so the
  // control has to be scrolled into view before it is measured.
  await control.scrollIntoViewIfNeeded()
  const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {}
  // Eight pixels right of the control, at half its height: with x 300, y 100, width 50 and height
  // 30 that is (358, 115). Without a box it would be (8, 0), and the switch would stay as it was.
  await control.page().mouse.click(x + width + 8, y + height / 2)
}

async function openDocument(page: Page, name: RegExp) {
  await button(page, name).click()
  await page.getByRole('button', { name: 'File details', exact: true }).click()
  // The form has to be there before its fields are read, which the callers do at once.
  await button(page, /^Select folder/).waitFor()
}

journey(
  'a photographed diploma is filed with its details, though the platform refuses one at first',
  async ({ page, platform, signIn }) => {
    await signIn('employee')
    await openShelf(page)
    await pickPhoto(page)

    await page.getByLabel('File name').fill('Rye bread diploma ') // as a keyboard's suggestion ends
    await button(page, /^Select folder/).click()
    await button(page, 'Folders, Courses').click()
    await page.getByRole('button', { name: 'Certificates', exact: true }).click()
    await button(page, 'Select Certificates').click()

    await page.getByLabel('Issued by').fill('Guild of bakers')
    // Typed with a comma, the fee has to come back as 8.2, both in the form after the failed save
    // and from the filed paper.
    await page.getByLabel('Course fee').fill('8,2')
    // The whole row has to work the switch, not just the switch itself; the reopened paper shows
    // whether it did.
    await pressBeside(page.getByRole('switch', { name: 'Show it on my profile' }))
    await button(page, /^Level/).click()
    await button(page, 'Master').click()
    await button(page, /^Level.*Master/).waitFor()
    const save = button(page, 'Save changes')
    expect(await save.isEnabled()).toBe(false) // there is a day to be chosen yet
    await button(page, /^Issued on/).click()
    await page.getByRole('button', { name: 'Choose', exact: true }).click()
    // The field keeps the space as it was typed. In the filed name, 'Rye bread diploma.png', it
    // has gone.
    expect(await page.getByLabel('File name').inputValue()).toBe('Rye bread diploma ')

    // The paper itself is filed by the first Save and one of its details is refused. The second
    // Save must send just that detail: one document in all, and 5 + 1 values.
    await platform.next({ path: '/custom_fields/values/*', method: 'POST', status: 500 })
    await save.click()
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    expect(await page.getByLabel('Course fee').inputValue()).toBe('8.2')
    await save.click()

    await button(page, /^My documents/).waitFor()
    expect(await page.getByRole('alert').count()).toBe(0) // all is saved by now
    await button(page, /^My documents/).click()
    await button(page, /^Courses/).click()
    await button(page, /^Certificates/).click()
    await openDocument(page, /Rye bread diploma.png/)
    await button(page, /^Level.*Master/).waitFor()
    expect(await page.getByLabel('Issued by').inputValue()).toBe('Guild of bakers')
    expect(await page.getByLabel('Course fee').inputValue()).toBe('8.2')
    expect(await page.getByRole('switch', { name: 'Show it on my profile' }).isChecked()).toBe(true)

    expect(await platform.requests('POST /documents')).toHaveLength(1)
    // Values have a path of their own, apart from the document, so they are picked out by its
    // beginning and then by method.
    const values = (await platform.requests()).filter(({ path }) => path.startsWith('/custom_fields/values'))
    const sent = values.filter(({ method }) => method === 'POST')
    expect(sent).toHaveLength(6) // five fields, and one of them once more
  },
)

journey('an old paper is corrected, and stays as it is when somebody thinks better of it', async walk => {
  const { page, platform } = walk
  await walk.signIn('employee')
  await openShelf(page)
  await openDocument(page, /First day.pdf/)
  await page.getByLabel('File name').fill('Nonsense')
  await page.keyboard.press('Escape') // ends the writing
  // This one leaves the form without saving. Opened again, it must show the old name and nothing
  // of 'Nonsense'.
  await page.keyboard.press('Escape')
  await page.getByRole('heading', { name: 'First day.pdf' }).waitFor()
  await page.getByRole('button', { name: 'File details', exact: true }).click()
  await button(page, /^Select folder/).waitFor()
  // The form leaves out the extension that the heading shows, and it is kept on renaming:
  // 'Passport' is found as 'Passport.pdf' further down.
  expect(await page.getByLabel('File name').inputValue()).toBe('First day')

  await page.getByLabel('File name').fill('Passport')
  await button(page, /^Select folder/).click()
  await page.getByRole('button', { name: 'IDs', exact: true }).click()
  await button(page, 'Select IDs').click()
  await page.getByLabel('Number').fill('X123')
  await button(page, /^Valid until/).click()
  await page.getByRole('button', { name: 'Choose', exact: true }).click()
  await button(page, 'Save changes').click()

  await button(page, /^My documents/).click()
  await button(page, /^IDs/).click()
  await openDocument(page, /Passport.pdf/)
  expect(await page.getByLabel('Number').inputValue()).toBe('X123')
  const isPatch = ({ method, path }: { method: string; path: string }) =>
    method === 'PATCH' && path.startsWith('/documents/')
  const patches = (await platform.requests()).filter(isPatch)
  // Name and folder have to go in a single PATCH with nothing else in it. The keys are sorted so
  // that their order in the body doesn't matter.
  expect(patches.map(({ body }) => Object.keys(body as object).sort())).toEqual([['filename', 'folder_id']])

  // What was sent unheard can be put back.
  await page.getByLabel('Number').fill('X999')
  // X999 may have reached the platform though the app saw an error. X123 is what the app last knew
  // as saved, so it must not take the return to it for no change and skip the request.
  await platform.spoilAnswer('PATCH /custom_fields/values/*')
  await button(page, 'Save changes').click()
  await page.getByRole('alert').getByText('An error has occurred').waitFor()
  await page.getByLabel('Number').fill('X123')
  await button(page, 'Save changes').click()
  await button(page, /^My documents/).click()
  await button(page, /^IDs/).click()
  await openDocument(page, /Passport.pdf/)
  expect(await page.getByLabel('Number').inputValue()).toBe('X123')
})

journey(
  'a paper is filed once and thrown away though all answers are lost',
  async ({ page, platform, signIn }) => {
    // Looked up anew at each use, so it can be named before there is a photo and asked again after
    // the deletion.
    const photo = button(page, /IMG_7.png/)
    await signIn('employee')
    await openShelf(page)
    await pickPhoto(page)
    await platform.loseAnswer('POST /documents')
    await platform.loseAnswer('GET /documents', 2) // which would tell that it is there
    await button(page, 'Save changes').click()
    await page.getByRole('alert').getByText('An error has occurred').waitFor()
    // The answers come through again, so the app can learn that the photo was filed the first
    // time. It has to finish without a second POST.
    await button(page, 'Save changes').click()
    await button(page, /^My documents/).click()
    await photo.waitFor()
    expect(await photo.count()).toBe(1)
    expect(await platform.requests('POST /documents')).toHaveLength(1)

    await photo.click()
    await button(page, 'Delete').click()
    await platform.loseAnswer('POST /documents/move_to_trash_bin')
    await button(page, 'Move to trash').click()
    // Once this row is seen the list is drawn, and a count of 0 means the photo is gone although
    // the answer to the deletion was lost.
    await button(page, /Payslips/).waitFor()
    expect(await photo.count()).toBe(0)
  },
)

journey('a photo that is picked again while it goes up is filed once', async ({ page, platform, signIn }) => {
  const photo = button(page, /IMG_7.png/)
  await signIn('employee')
  await openShelf(page)
  // Set before the photo is picked, so that its upload hangs and the list can be used meanwhile.
  await platform.keepSilent('POST /documents')
  await pickPhoto(page)
  await button(page, 'Save changes').click()
  await button(page, 'Back').click()
  await page.getByText('Uploading').waitFor()

  // One of its name that comes into a folder meanwhile is another one.
  const desk = await signInPast(platform.url, 'employee')
  // The folder's id is needed for the upload below, and the platform is asked for it by way of the
  // folder's name.
  const { body: folders } = await desk.get('/folders?space=employee_my_documents')
  const form = new FormData()
  form.set('file', new File([PIXEL], 'IMG_7.png', { type: 'image/png' }))
  form.set('folder_id', folders.find(({ name }: { name: string }) => name === 'Courses').id)
  expect(await desk.post('/documents', form)).toMatchObject({ status: 200 })
  await button(page, /^Courses/).click()
  await button(page, 'Back').click()
  await button(page, /^Courses.* 1 file/).waitFor()
  // The namesake in Courses has been loaded by now. It must not be taken for the photo on its way,
  // which still has to be shown as uploading.
  await page.getByText('Uploading').waitFor()
  // The same photo again while the first is unanswered: this Save has to join the upload that is
  // running. After clearNext there may be one photo in the list.
  await pickPhoto(page)
  await button(page, 'Save changes').click()
  await platform.clearNext()
  await button(page, /^My documents/).click()
  await photo.waitFor()
  expect(await photo.count()).toBe(1)
  expect(await platform.requests('POST /documents')).toHaveLength(2) // one of them from the desk
})

journey('a photo stays with its details while the line is lost, and is filed afterwards', async walk => {
  const { page, platform } = walk
  const notice = page.getByRole('heading', { name: 'There is no connection' })
  platform.expectLostLine()
  await walk.signIn('employee')
  await openShelf(page)
  await pickPhoto(page)
  await page.getByLabel('File name').fill('Passport')
  await button(page, /^Select folder/).click()
  await page.getByRole('button', { name: 'IDs', exact: true }).click()
  await button(page, 'Select IDs').click()
  await page.getByLabel('Number').fill('X123')
  await button(page, /^Valid until/).click()
  await page.getByRole('button', { name: 'Choose', exact: true }).click()

  // The line is cut after all the details are filled in and before Save, so there is something to
  // lose when the notice takes over the screen.
  await page.context().setOffline(true)
  await button(page, 'Save changes').click()
  await notice.waitFor()
  await page.context().setOffline(false)
  await notice.waitFor({ state: 'detached' })

  // The form has to come back as it was, the chosen folder included, and still be unsaved: it is
  // the next Save that files the paper.
  await button(page, /^Select folder.*IDs/).waitFor()
  expect(await page.getByLabel('File name').inputValue()).toBe('Passport')
  expect(await page.getByLabel('Number').inputValue()).toBe('X123')
  await button(page, 'Save changes').click()
  await button(page, /^My documents/).click()
  await button(page, /^IDs/).click()
  await openDocument(page, /Passport.png/)
  expect(await page.getByLabel('Number').inputValue()).toBe('X123')
})

journey(
  'a photo that is being filed waits while another paper, from a notification, is corrected',
  async walk => {
    const { page, platform, signIn } = walk
    const employee = await signInPast(platform.url, 'employee')
    const { body: papers } = await employee.get('/documents?space=employee_my_documents')
    // A notification leads to a paper by its id, which the platform gives out; the name serves to
    // find it.
    const { id } = papers.find(({ filename }: { filename: string }) => filename === 'First day.pdf')
    await signIn('employee')
    await openShelf(page)
    await pickPhoto(page)
    await page.getByLabel('File name').fill('Diploma')
    await button(page, /^Select folder/).click()
    // The photo's form is left with the choice of folders open. That is where the journey has to
    // come out again at the end.
    await page.getByRole('button', { name: 'IDs', exact: true }).waitFor()
    const details = page.getByRole('button', { name: 'File details', exact: true })
    const followNotification = async (identifier: string) => {
      const data = { url: `documents/${id}` }
      // The function runs in the page and can't see this scope, so the notification is handed over
      // as an argument.
      await page.evaluate(tapped => window.__device?.tapNotification(tapped), { identifier, data })
      await details.waitFor()
    }
    await followNotification('new')
    await details.click()
    // The photo's own 'File name' is still in the page below; the last one belongs to the paper
    // from the notification.
    await page.getByLabel('File name').last().fill('Last day')
    // The paper's screen must have gone from the page, or the wait in the next followNotification
    // would be met by the old one.
    await details.waitFor({ state: 'detached' })
    // The same paper comes up once more over its own unfinished form. Back has to return to that
    // form with 'Last day' still in it, and Save then files the new name.
    await followNotification('once more')
    await button(page, 'Back').last().click()
    await details.waitFor({ state: 'detached' })
    await button(page, 'Save changes').last().click()

    await page.getByRole('button', { name: 'IDs', exact: true }).click()
    await button(page, 'Select IDs').click()
    await button(page, /^Select folder.*IDs/).waitFor()
    // The photo kept its name through both notifications and the saving of the other paper.
    expect(await page.getByLabel('File name').inputValue()).toBe('Diploma')
    await button(page, 'Back').click()
    await button(page, /Last day.pdf/).waitFor()
  },
)
