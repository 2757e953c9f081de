/*
 * Follows an employee's documents through filling in, signing, sharing and adding. Buttons of the
 * app are found on the page itself, those of the form or contract inside an iframe, and both kinds
 * can be on screen together. Answers of the platform are delayed or dropped just before the press
 * that matters, so that the screen is checked while it cannot know the outcome yet, and let
 * through again before the final state is awaited.
 */
import type { Page } from 'playwright-core'
import { drawCard } from '~/sandbox/domains/files/drawCard'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey } from './harness'
import { setDevice } from './harness/device'
import { openFromMore } from './harness/sheets'
import { signOut } from './harness/signOut'

async function openOwnDocuments(page: Page) {
  await page.getByTestId('tab-more').click()
  await page.getByTestId('tab-documents').click()
  await page.getByRole('button', { name: 'My documents' }).click()
}

journey(
  'a form is filled in and a contract signed from their previews; what was read is gone with its reader',
  async ({ page, platform, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const back = () => button('Back').click()
    const site = page.frameLocator('iframe')
    /** The pages of a PDF tell what is written on them. */
    const waitForPage = (text: string) => page.getByRole('img', { name: text }).waitFor()
    await signIn('employee')
    await openOwnDocuments(page)

    await button(/Work clothes\.pdf/).click()
    await button('Fill in document').click()
    await site.getByRole('button', { name: 'Fill in' }).waitFor()
    await button('Refresh').click()
    // Set after the refresh and before the form is sent, so that the list is slow to tell of the
    // change. The count below does not wait: it reads the screen as soon as the iframe has gone,
    // when the button must already be missing.
    await platform.next({ path: '/documents', method: 'GET', delay: 2000, times: 9 })
    await site.getByRole('button', { name: 'Fill in' }).click()
    await page.locator('iframe').waitFor({ state: 'detached' })
    expect(await button('Fill in document').count()).toBe(0)
    await platform.clearNext()
    await waitForPage('Filled in by Elías Romero')
    expect(await button('Fill in document').count()).toBe(0)
    await back()

    await button(/Contracts/).click()
    await button(/Contract\.pdf.*Pending/).click()
    await button('Sign document').click()
    await site.getByRole('button', { name: 'Sign' }).waitFor()
    // With these answers dropped, the app has to say that the copy is being processed and still
    // withdraw its button. Clearing this later lets the signed page arrive while the document
    // stays open.
    await platform.next({ operation: 'GetEsignatureSignatures', drop: true, times: 99 })
    await site.getByRole('button', { name: 'Sign' }).click()
    await page.getByText('The signed copy of the document is being processed').waitFor()
    expect(await button('Sign document').count()).toBe(0)
    await platform.clearNext()
    await waitForPage('Signed by Elías Romero') // some seconds later, while somebody looks at it
    await button('Share').click()
    await back()
    await button(/Contract\.pdf.*Completed/).waitFor()

    // Asks the platform directly, as the same employee, so that the outcome does not rest on what
    // the screen says.
    const { body } = await (await callAs(platform.url, 'employee')).get('/documents')
    const recordOf = (name: string) => body.find(({ filename }: { filename: string }) => filename === name)
    expect(recordOf('Contract.pdf')).toMatchObject({ signature_status: 'completed' })
    expect(recordOf('Work clothes.pdf')).toMatchObject({ status: 'filled' })

    const copy = await page.evaluate(() => {
      // The second look at `did` is for the types: it narrows the found action to one that has a
      // `uri`.
      const shared = window.__device?.actions.find(action => action.did === 'share')
      return shared?.did === 'share' ? shared.uri : ''
    })
    // An error status and a failed request both count as unreadable. The copy is tried once before
    // signing out, so that a later false can be put down to the sign-out.
    const canRead = () =>
      page.evaluate(
        address =>
          fetch(address).then(
            ({ ok }) => ok,
            () => false,
          ),
        copy,
      )
    expect(await canRead()).toBe(true)
    await signOut(page)
    await page.getByLabel('Email address').waitFor()
    // Noted before the copy is fetched again, because that request is meant to fail.
    platform.provoked.push(new URL(copy).pathname)
    expect(await canRead()).toBe(false)
  },
)

journey(
  'a contract that was signed from the inbox asks whoever has seen it before for nothing',
  async walk => {
    const { page, signIn } = walk
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    await signIn('employee')
    await openOwnDocuments(page)
    await button(/Contracts/).click()
    await button(/Contract\.pdf.*Pending/).click()
    // Seeing the button here matters: the app has now shown the contract as unsigned, and the end
    // of the journey checks that this earlier state does not come back.
    await button('Sign document').waitFor()
    await button('Back').click()

    await page.getByRole('tab', { name: 'Home' }).click()
    await button('Inbox').first().click()
    await button('Sign document').click()
    await page.frameLocator('iframe').getByRole('button', { name: 'Sign' }).click()
    await page.getByText('Sign your contract').waitFor({ state: 'detached' })
    await button('Back').click()

    await openFromMore(page, 'Documents')
    await button(/Contract\.pdf.*Completed/).click()
    await page.getByRole('img', { name: 'Signed by Elías Romero' }).waitFor()
    expect(await button('Sign document').count()).toBe(0)
  },
)

journey(
  'a picture and a file are picked for a folder; a refused camera and a closed picker change nothing',
  async ({ page, signIn }) => {
    const button = (name: string | RegExp) => page.getByRole('button', { name })
    const pick = async (from: string, files: { name: string; mimeType: string; buffer: Buffer }[]) => {
      await button('Add document').click()
      // Listening starts before the press, or the event could be missed. It is not awaited yet,
      // since no chooser opens until the button is pressed.
      const chooser = page.waitForEvent('filechooser')
      await button(from).click()
      await (await chooser).setFiles(files)
    }
    const waitForForm = async (fileName: string) => {
      await page.getByText('File details').waitFor()
      // The field must hold the name without its ending: Diploma.png is expected as Diploma.
      await page
        .getByLabel('File name')
        .and(page.locator(`[value="${fileName}"]`))
        .waitFor()
      await button('Back').click()
    }
    const answers = { camera: 'denied', location: 'granted', notifications: 'granted' } as const
    const picture = { name: 'Diploma.png', mimeType: 'image/png', buffer: drawCard() }

    await signIn('employee')
    await setDevice(page, { answers })
    await openOwnDocuments(page)
    await button(/Courses/).click()
    // Done by hand rather than with `pick`, which would wait for a file chooser that a refused
    // camera does not bring up.
    await button('Add document').click()
    await button('Take a picture').click()
    await button('Cancel').click()
    // An empty list stands for a picker that is closed without a choice. The next `pick` needs
    // 'Add document' again, so it also shows that the screen still works.
    await pick('Select existing picture', [])
    await pick('Select existing document', [
      { name: 'App.apk', mimeType: 'application/vnd.android.package-archive', buffer: Buffer.from('PK') },
    ])
    await page.getByText('This file type is not supported').waitFor()
    await button(/Certificates/).waitFor()

    // Spreading the earlier answers changes the camera alone and keeps the other permissions as
    // they were.
    await setDevice(page, { answers: { ...answers, camera: 'granted' } })
    await pick('Take a picture', [picture])
    await waitForForm('Diploma')
    await pick('Select existing document', [
      { name: 'Notes.txt', mimeType: 'text/plain', buffer: Buffer.from('Rye') },
    ])
    await waitForForm('Notes')
  },
)
