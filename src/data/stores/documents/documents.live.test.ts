/*
 * Runs the document and folder stores against a sandbox server that both tests share. Each test
 * signs in as an employee, takes the list as it stands and compares it with a fresh one at the
 * end, so neither may leave a document behind.
 */
import { can, Verbs } from '@/data/rights'
import { deleteSavedFiles } from '@/platform/files'
import { createSandbox, type Sandbox } from '~/sandbox'

import { DocumentFile, downloadFileToStorage } from '../files'
import { employeeStore } from '../people'
import { signInAs } from '../testing/signIn'

import { DocumentModel, documentStore, folderStore } from '.'

// Node has no files of a phone; a picked file's address is one that `fetch` can read, as in a browser.
jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the address is known only from `sandbox.url`.
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/** The signed-in person's own papers and the company's public ones, as the platform lists them. */
async function fetchAll() {
  await documentStore().fetch()
  return documentStore().toJS()
}

test('a document is uploaded, read back and moved to the bin', async () => {
  await signInAs(sandbox.url, 'employee')
  // Has to come before the document is built, which takes its `folder_id` from the loaded folders.
  await folderStore().fetch({ data: { type: 'sick-leave' } })
  const before = await fetchAll()

  const document = new DocumentModel({
    file: new DocumentFile('data:text/plain,Rest%20for%20a%20day', 'Doctor’s note.txt'),
    filename: 'Doctor’s note.txt',
    employee_id: employeeStore().currentId,
    folder_id: folderStore().sickFolder?.id,
    space: 'employee_my_documents',
  })
  await document.save()
  // Without a collection `moveToTrashbin` would return early and send nothing.
  documentStore().add(document)

  expect(document.folder?.title).toBe(folderStore().sickFolder?.title)
  expect([document.sanitizedFilename, can(Verbs.editDocument, document)]).toEqual(['Doctor_s_note.txt', true])
  // It lies on another host, which takes no credentials.
  const copy = await downloadFileToStorage(document.previewUri, document.sanitizedFilename)
  expect(copy).toMatch(/#Doctor_s_note.txt$/)
  expect(await (await fetch(copy)).text()).toBe('Rest for a day')
  await deleteSavedFiles()
  await expect(fetch(copy)).rejects.toThrow()

  await fetchAll()
  // `toBe` asks for the same object: fetching again must keep the record that is held, not replace
  // it.
  expect(documentStore().get(document.id)).toBe(document)

  await document.moveToTrashbin()
  expect(documentStore().get(document.id)).toBeUndefined()
  expect(await fetchAll()).toEqual(before)
})

test('a refusal leaves the documents as the platform has them', async () => {
  await signInAs(sandbox.url, 'employee')
  const before = await fetchAll()
  const welcome = documentStore().find(({ isCompanyDocument }) => isCompanyDocument)
  expect(can(Verbs.editDocument, welcome)).toBe(false)
  // `moveToTrashbin` does not ask the policy, so the request goes out and the platform refuses it.
  // Were no company document found, `rejects` would fail on undefined.
  await expect(welcome?.moveToTrashbin()).rejects.toMatchObject({ status: 403 })
  expect(documentStore().toJS()).toEqual(before)

  const rejected = new DocumentModel({ filename: 'Nothing.txt', space: 'employee_my_documents' })
  await expect(rejected.save()).rejects.toEqual({ file: ['is missing'] })
  // After the refusal the record is still new and keeps what was entered.
  expect([rejected.isNew, rejected.get('filename')]).toEqual([true, 'Nothing.txt'])
  expect(await fetchAll()).toEqual(before)
})
