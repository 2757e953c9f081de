/*
 * Drives the expense-group screens in a browser and checks the outcome both on the page and in
 * what the platform tells a client with a session of its own. groupsOf binds the helpers to one
 * walk. Each journey calls openGroups first, as it signs in and lands on the tab where create and
 * the group rows are found. Lost answers, silence and errors are arranged on platform before the
 * tap that is to meet them, and clearNext ends them. Counting requests then shows whether a second
 * tap or a retry has sent something twice.
 */
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { signIn as callAs } from '~/sandbox/testClient'
import { journey, type Journey } from './harness'

/**
 * Kept in memory, so that the file chooser can be given a picture under whatever name a journey
 * needs, without a file on disk.
 */
const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/**
 * The answer is cast to this shape in read, which the compiler takes on trust: a field renamed in
 * the query would show as undefined in a comparison and not as a type error.
 */
interface Group {
  id: number
  name: string
  description: string | null
  status: string
  expensablesCount: number
  files: { filename: string }[]
}

const groupsOf = ({ page, platform, signIn }: Journey) => {
  // A string matches any part of a name, whatever its case: 'Group' would also find 'Create new
  // group'. Hence the exact option or an anchored pattern where names overlap.
  const button = (name: string | RegExp) => page.getByRole('button', { name })
  return {
    button,
    async openGroups() {
      await signIn('spender')
      await page.getByRole('tab', { name: 'Expenses' }).click()
      // The tab's name can go on with a count, as in 'Groups (9)', so it is matched by its
      // beginning.
      await page.getByRole('tab', { name: /^Groups/ }).click()
    },
    // Rejects when the text doesn't show up in time, so awaiting it is the check itself.
    toast: (text: string) => page.getByRole('alert').getByText(text).waitFor(),
    /** Asks for a new group, from their list. */
    async create(name: string) {
      // A click on a locator with several matches is refused; last() settles for the one that
      // comes latest in the page.
      await button('Add').last().click()
      await page.getByRole('button', { name: 'Group', exact: true }).click()
      await page.getByLabel('Group title').fill(name)
      await button('Create new group').click()
    },
    async addDocument(name: string) {
      await button('Add document').click()
      // The wait for the chooser has to begin before the tap. Begun afterwards, it could miss the
      // event and run into its timeout.
      const [chooser] = await Promise.all([
        page.waitForEvent('filechooser'),
        button('Select existing document').click(),
      ])
      await chooser.setFiles({ name, mimeType: 'image/png', buffer: PIXEL })
    },
    /** What the platform has of a group; nothing when there is none of that name. */
    async read(name: string) {
      const spender = await callAs(platform.url, 'spender')
      // The journeys read groups whose status is 'draft' and compare their files, so both have to
      // be asked for.
      const everything = { companyId: 1, includeDrafts: true, includeAttachments: true }
      const { data } = await spender.graphql(GetGroupsDocument, everything)
      const { expenses } = data as { expenses: { expensableGroups: Group[] } }
      // The whole name must be equal, and the first match is taken. A duplicate would go unnoticed
      // here, which is why the journeys count the creation requests as well.
      return expenses.expensableGroups.find(group => group.name === name)
    },
  }
}

journey('a group is created and described, and one of its papers thought better of', async walk => {
  const { page, platform } = walk
  const { addDocument, button, openGroups, read, toast } = groupsOf(walk)
  await openGroups()
  await button('Add').click()
  await page.getByRole('button', { name: 'Group', exact: true }).click()
  await button('Create new group').click()
  await page.getByText('Enter a title to continue').waitFor()
  // The spaces around the title must not be kept: the read at the end finds the group by 'Trip to
  // León' alone.
  await page.getByLabel('Group title').fill(' Trip to León ')
  // The group is made but the app doesn't hear of it, and the button is tapped twice. It still has
  // to arrive at the new group with a single request sent.
  await platform.loseAnswer('CreateGroup')
  await button('Create new group').dblclick()
  await page.getByText('Add a new expense to start').waitFor()
  expect(await platform.requests('CreateGroup')).toHaveLength(1)

  await button('Group information').click()
  await page.getByLabel('Description').fill('Two days')
  await addDocument('Map.png')
  await button(/Map\.png/).waitFor()
  await addDocument('Menu.png')
  await button(/Menu\.png/).click()
  // Group information has a Delete button of its own, so the document must be open before Delete
  // is tapped.
  await page.getByRole('heading', { name: 'Group document' }).waitFor()
  await button('Delete').click()
  // count() doesn't wait. Once Map.png is seen, the list is back and the absence of Menu.png means
  // something.
  await button(/Map\.png/).waitFor()
  expect(await button(/Menu\.png/).count()).toBe(0)

  await platform.next({ operation: 'UpdateGroup', errors: [{ message: 'Not now', type: 'busy' }] })
  await button('Save').click()
  await toast('An error has occurred')
  // A refused save must leave the text in the form, since the next Save sends it from there.
  expect(await page.getByLabel('Description').inputValue()).toBe('Two days')
  await platform.loseAnswer('UpdateGroup')
  await button('Save').click()
  await toast('Group saved successfully')
  await button('Group information').click()
  await button(/Map\.png/).click()
  await page.locator('img[src^="blob:"]').waitFor() // a copy of the app's own, which goes with a sign-out
  await button('Back').click()
  await button(/Map\.png/).waitFor()
  await button('Back').click()
  await button('Add expense').waitFor()
  await button('Back').click() // past the form that asked for the title
  await button(/^Trip to León/).waitFor()
  // An array in toMatchObject must have the same length, so this also proves that Menu.png never
  // stayed with the group.
  expect(await read('Trip to León')).toMatchObject({
    description: 'Two days',
    files: [{ filename: expect.stringContaining('Map.png') }],
  })
})

journey('a group is sent once and whole, though the answer is lost, and another one deleted', async walk => {
  const { page, platform } = walk
  const { addDocument, button, openGroups, read, toast } = groupsOf(walk)
  await openGroups()
  await button(/^Trade fair/).click()
  await button('Send for approval').click()
  await toast('Cannot send for approval because some expenses have missing info')
  // The message alone wouldn't prove that the group was held back, so its status is read from the
  // platform.
  expect(await read('Trade fair')).toMatchObject({ status: 'draft' })
  await button('Back').click()

  await button(/^Flour suppliers/).click()
  await button('Group information').click()
  await addDocument('Prices.png')
  // While the save is unanswered the group can be left and entered again, and 'Uploading' has to
  // stand there disabled.
  await platform.keepSilent('UpdateGroup')
  await button('Save').click()
  await button('Back').click()
  expect(await button('Uploading').isDisabled()).toBe(true)
  await button('Group information').click()
  await button('Save').waitFor() // a second paper needn't wait
  await page.getByLabel('Description').fill('By weight') // the paper would take the old one along
  expect(await button('Uploading').isDisabled()).toBe(true)
  await platform.clearNext()
  // The save may go through now, but the list that would confirm it stays silent. The paper has to
  // be shown in that gap too, and not twice.
  await platform.keepSilent('GetGroups', 9)
  await button(/Prices\.png/).waitFor()
  expect(await page.getByText(/Prices\.png/).count()).toBe(1)
  await platform.clearNext()
  await button('Save').click()
  await button('Send for approval').waitFor()
  // The count below is to begin with the next tap, without anything left from the attempt on Trade
  // fair.
  await platform.forgetRequests()
  await platform.loseAnswer('SendGroupForApproval')
  await button('Send for approval').dblclick()
  await toast('The expense group has been sent')
  expect(await platform.requests('SendGroupForApproval')).toHaveLength(1)
  expect(await button(/^(Send for approval|Add expense)$/).count()).toBe(0)
  await button('Back').click()
  await button(/^Flour suppliers.*Pending/).waitFor()
  // arrayContaining leaves room for papers the group had before; Prices.png must be among them.
  expect(await read('Flour suppliers in Zamora')).toMatchObject({
    status: 'pending',
    description: 'By weight',
    files: expect.arrayContaining([
      expect.objectContaining({ filename: expect.stringContaining('Prices.png') }),
    ]),
  })

  await button(/^Birthday presents/).click()
  await button('Group information').click()
  await button('Delete').click()
  // A locator is looked up anew at each use, so this one serves both dialogs. It also keeps the
  // dialog's Delete apart from the one on the screen behind.
  const question = page.getByRole('alertdialog')
  await question.getByRole('button', { name: 'Cancel' }).click()
  await button('Delete').click()
  await question.getByRole('button', { name: 'Delete' }).click()
  await toast('Group deleted successfully')
  await button(/^Flour suppliers/).waitFor()
  expect(await button(/^Birthday presents/).count()).toBe(0)
  expect(await read('Birthday presents')).toBeUndefined()
})

journey('a group that is still being made, or was made unheard, is not made again', async walk => {
  const { page, platform } = walk
  const { button, create, openGroups, read, toast } = groupsOf(walk)
  await openGroups()
  // The creation hangs while the same title is asked for again; the second wish has to join the
  // first and not send its own.
  await platform.keepSilent('CreateGroup')
  await create('Fair in Bilbao')
  await button('Back').click()
  await create('Fair in Bilbao')
  await platform.clearNext()
  await page.getByText('Add a new expense to start').waitFor()
  expect(await platform.requests('CreateGroup')).toHaveLength(1)
  await button('Back').click()

  await platform.loseAnswer('CreateGroup')
  // With the list lost as well, the app can't find out that 'Market' was made, so here the error
  // does appear.
  await platform.loseAnswer('GetGroups', 9)
  await create('Market')
  await toast('An error has occurred')
  await platform.clearNext()
  await page.getByLabel('Group title').fill('Market in Vic')
  await page.keyboard.press('Enter')
  await page.getByText('Add a new expense to start').waitFor()
  // One was for 'Fair in Bilbao' and one for 'Market'. The corrected title sent none: the group
  // made unheard took it over, so 'Market' is gone and 'Market in Vic' is there.
  expect(await platform.requests('CreateGroup')).toHaveLength(2)
  expect(await read('Market')).toBeUndefined()
  expect(await read('Market in Vic')).toMatchObject({ status: 'draft' })
})

journey('a new title leaves alone what somebody else has written about the group meanwhile', async walk => {
  const { page, platform } = walk
  const { button, openGroups, create, read, toast } = groupsOf(walk)
  await openGroups()
  await create('Trip to León')
  await button('Group information').click()
  await page.getByLabel('Group title').fill('Two days in León')

  const colleague = await callAs(platform.url, 'spender') // at the office's computer
  const { id, name } = (await read('Trip to León')) ?? {}
  const described = { id, name, companyId: 1, description: 'With Marta', files: [], filesIdToRemove: [] }
  // The form was opened before this, so it still holds the group without a description. Save must
  // not write that old state over the colleague's text.
  await colleague.graphql(UpdateGroupDocument, described)
  await button('Save').click()
  await toast('Group saved successfully')
  expect(await read('Two days in León')).toMatchObject({ description: 'With Marta' })
})
