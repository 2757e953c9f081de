/*
 * Checks what documents and folders derive from their attributes, without a server. Addresses
 * depend on the configured endpoints and folder titles on the translations, so both are set up
 * before the first test.
 */
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { initializeI18n } from '@/core/i18n'

import { DocumentModel, FolderModel, folderStore } from '.'

beforeAll(async () => {
  await initializeI18n()
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: 'https://api.test/v1', frontendEndpoint: 'https://app.test' }
  })
})

test('a stored file is opened at the platform, which learns that it is to be shown', () => {
  // The address brings its own query, which `previewUri` relies on when it appends with `&`.
  const document = new DocumentModel({ id: 9, file: '/files/7?signature=a' })
  expect(document.downloadUri).toBe('https://api.test/v1/files/7?signature=a')
  expect(document.previewUri).toBe('https://api.test/v1/files/7?signature=a&inline=true&source=mobile')
})

test('only a document that waits for it has a page on which it is filled in', () => {
  const urlOf = (folder_id: number | null, status: string) =>
    new DocumentModel({ id: 9, folder_id, status }).urlToFill
  expect(urlOf(3, 'to_fill')).toBe('https://app.test/my-documents/3/9')
  // Without a folder, `list` stands in the path where the folder's id would be.
  expect(urlOf(null, 'to_fill')).toBe('https://app.test/my-documents/list/9')
  expect(urlOf(3, 'filled')).toBeNull()
})

test('a document waits for signatures until the last one is there', () => {
  const isPending = (signature_status: string | null) => new DocumentModel({ signature_status }).pendingToSign
  // A bounced request does not count as waiting, nor does a document with no signature status.
  expect(['pending', 'partially_signed', 'completed', 'bounced_email', null].map(isPending)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ])
})

test.each([
  ['expenses_employee', 'Expenses', 'advanced-folder-file'],
  ['payslip', 'Payslips', 'advanced-folder-drawer'],
  ['id-document', 'IDs', 'advanced-folder-id'],
  ['Holidays', 'Holidays', 'advanced-folder-file'],
])('the folder %s is shown as %s, whatever its type', (name, title, icon) => {
  // The type is `tax` in every row, so only the name can account for the differences. A name that
  // is not a known kind, such as `Holidays`, serves as the title itself.
  const folder = new FolderModel({ name, type: 'tax' })
  expect([folder.title, folder.icon]).toEqual([title, icon])
})

test('folders know their place, and whether they take documents', () => {
  expect(new FolderModel({ root_parent_folder_id: null }).isRootFolder).toBe(true)
  // Only an explicit null marks a root folder; a missing attribute does not.
  expect(new FolderModel({}).isRootFolder).toBe(false)
  const isForShow = (type: string) => new FolderModel({ type }).showOnly
  expect(['readonly', 'readonly_employee', 'custom'].map(isForShow)).toEqual([true, true, false])
  folderStore().reset([
    { id: 1, type: 'tax' },
    { id: 2, type: 'sick-leave' },
  ])
  expect(folderStore().sickFolder?.id).toBe(2)
  // The document holds just the id and finds its folder in the shared store filled above.
  expect(new DocumentModel({ folder_id: 2 }).folder?.id).toBe(2)
})
