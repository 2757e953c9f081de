/*
 * Runs the shelves, their loader and the hooks for deleting and editing against a fake platform.
 * Each test signs somebody in first, because the rights of the current employee decide what is
 * requested and allowed. The hooks are then rendered inside a DocumentsProvider of their own, so
 * no shelf is carried from one test to the next. The requests that the fake has recorded and the
 * contents of the shelves are what gets compared.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { initializeI18n } from '@/core/i18n'
import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { DocumentCollection, DocumentModel } from '@/data/stores/documents'
import { accessStore, employeeStore } from '@/data/stores/people'

import { DocumentsProvider, useDocuments, useDocumentsLoader } from './DocumentsProvider'
import { SPACES } from './spaces'
import { useDocumentMoveToTrashBin } from './useDocumentMoveToTrashBin'
import { useEditableDocument } from './useEditableDocument'

const mockToast = jest.fn()
// Jest lifts this call above the imports and lets its factory name an outer variable only if that
// begins with "mock". The arrow functions read mockToast when a hook is called, by which time it
// has been set.
jest.mock('@/orlim/organisms/ToastProvider', () => ({
  useToast: () => mockToast,
  useRevocableToast: () => mockToast,
}))

beforeAll(() => initializeI18n())

/** Who is signed in, with these rights and regular access unless said otherwise. */
function signIn(permissions: object, hasRegularAccess = true) {
  // The employee's access_id matches the id of the current access, which ties employee 7 to
  // whoever is signed in.
  accessStore().reset([{ id: 1, current: true }])
  employeeStore().reset([{ id: 7, access_id: 1, has_regular_access: hasRegularAccess, permissions }])
}

const useShelves = () => ({ documents: useDocuments(), loader: useDocumentsLoader() })
/**
 * Gives back the result object, whose current follows later renders; a value taken out of it early
 * stays as it was.
 */
const open = async <Result,>(read: () => Result) =>
  (
    await renderHook(read, {
      wrapper: ({ children }: PropsWithChildren) => <DocumentsProvider>{children}</DocumentsProvider>,
    })
  ).result

const internal = { internal_documents: { see: true } }
const publicOnes = { public_documents: { see: true } }

// The last column lists the company spaces that are asked for besides the three personal requests.
// The right to company_documents opens both spaces, and without regular access neither opens,
// whatever the other rights say.
test.each<[string, object, boolean, string[]]>([
  ['reads no documents of the company', {}, true, []],
  ['reads the public ones', publicOnes, true, [SPACES.COMPANY_PUBLIC]],
  ['reads the internal ones', internal, true, [SPACES.COMPANY_INTERNAL]],
  ['keeps them all', { company_documents: true }, true, [SPACES.COMPANY_INTERNAL, SPACES.COMPANY_PUBLIC]],
  ['has no regular access yet', { ...publicOnes, ...internal }, false, []],
])('somebody who %s is asked for nothing else', async (_who, permissions, hasRegularAccess, spaces) => {
  signIn(permissions, hasRegularAccess)
  const { requests } = fakePlatform({ 'GET /documents': [], 'GET /folders': [], 'GET /legal_entities': [] })
  const { current } = await open(useShelves)
  await act(() => current.loader.load(true))
  // Each request carries a single query value, so a call reads like "GET /documents 7", where 7 is
  // the employee's id.
  const asked = requests.map(({ call, query }) => `${call} ${Object.values(query ?? {})}`)
  // Both sides are sorted because the requests go out together and their order does not matter.
  expect(asked.sort()).toEqual(
    [
      'GET /documents 7',
      'GET /folders employee_my_documents',
      'GET /legal_entities 7',
      ...spaces.flatMap(space => [`GET /documents ${space}`, `GET /folders ${space}`]),
    ].sort(),
  )
})

test('one shelf that can’t be had leaves the others, and may come later', async () => {
  signIn(publicOnes)
  // The personal documents are asked for by employee and without a space, so only the public ones
  // are refused here.
  const { answers } = fakePlatform({
    'GET /documents': ({ query }: { query?: { space?: string } }) =>
      query?.space ? refuse(500) : [{ id: 9, folder_id: null }],
    'GET /folders': [{ id: 3 }],
    'GET /legal_entities': [],
  })
  const { current } = await open(useShelves)
  const { documents, loader } = current
  // A single refused shelf is enough to make load answer false, though the others have been
  // filled.
  expect(await act(() => loader.load(false))).toBe(false)
  // Both flags are cleared after a failure too; otherwise a screen would go on waiting.
  expect([loader.firstFetch, loader.isFetching]).toEqual([false, false])
  expect(documents.personalDocuments.length).toBe(1)
  // The public folders came but the public documents did not, and one such shelf makes the whole
  // space count as missing.
  expect([SPACES.EMPLOYEE_MY_DOCUMENTS, SPACES.COMPANY_PUBLIC].map(space => loader.isMissing(space))).toEqual(
    [false, true],
  )

  // The fake looks its answers up at each request, so changing them here changes what the next
  // load gets.
  answers['GET /documents'] = []
  expect(await act(() => loader.load(true))).toBe(true)
  expect(loader.isMissing(SPACES.COMPANY_PUBLIC)).toBe(false)

  answers['GET /documents'] = refuse(500) // what has come once, be it nothing, is shown on
  await act(() => loader.load(true))
  expect(loader.isMissing(SPACES.COMPANY_PUBLIC)).toBe(false)
  // The empty answer of the second load has replaced the one document that was there.
  expect(documents.personalDocuments.length).toBe(0)
})

test('a document that the platform keeps stays in all lists; one that it puts away leaves them', async () => {
  signIn({ company_documents: true })
  const { answers, requests } = fakePlatform({ 'POST /documents/move_to_trash_bin': refuse(403) })
  const shown = new DocumentModel({ id: 9 })
  // This collection belongs to no provider, which shows that a deletion reaches lists outside the
  // stack as well.
  const own = new DocumentCollection([shown])
  const handleMoved = jest.fn()
  const { current } = await open(() => ({
    ...useShelves(),
    ...useDocumentMoveToTrashBin(shown, handleMoved),
  }))
  const { personalDocuments, companyPublicDocuments } = current.documents
  await act(async () => {
    // Document 10 must outlast the deletion: the count goes from 2 to 1, not to 0.
    personalDocuments.reset([{ id: 9 }, { id: 10 }])
    companyPublicDocuments.reset([{ id: 9 }])
  })

  await act(() => current.onDeleteDocument())
  expect(mockToast).toHaveBeenCalledWith('An error has occurred', 'error')
  expect([own.length, personalDocuments.length, companyPublicDocuments.length]).toEqual([1, 2, 1])
  expect(handleMoved).not.toHaveBeenCalled()

  answers['POST /documents/move_to_trash_bin'] = [{ id: 9 }]
  // Two calls at once stand for a double tap. They lead to one request and one call of
  // handleMoved, so the two recorded bodies are the refused try and this one.
  await act(() => Promise.all([current.onDeleteDocument(), current.onDeleteDocument()]))
  expect([own.length, personalDocuments.length, companyPublicDocuments.length]).toEqual([0, 1, 0])
  expect(handleMoved).toHaveBeenCalledTimes(1)
  expect(requests.map(({ body }) => body)).toEqual([{ document_ids: [9] }, { document_ids: [9] }])
})

const edits = (...spaces: string[]) => Object.fromEntries(spaces.map(space => [space, { edit: true }]))

// The document's own update right counts only among the own documents, and there only for somebody
// without company_documents: the first row has it false and may still edit everywhere.
test.each<[string, object, boolean, boolean[]]>([
  // in the internal space, in the public one, among the own ones, in none
  ['the company’s documents', { company_documents: true }, false, [true, true, true, true]],
  ['the internal ones', edits('internal_documents'), true, [true, false, false, true]],
  ['the public ones', edits('public_documents'), true, [false, true, false, true]],
  ['the own ones', edits('documents'), true, [false, false, true, true]],
  ['the own ones, but not this one', edits('documents'), false, [false, false, false, true]],
])('who may edit %s', async (_what, permissions, update, expected) => {
  signIn(permissions)
  const document = new DocumentModel({ id: 9, permissions: { update } })
  const { current } = await open(() => {
    const documents = useDocuments()
    const { companyInternalDocuments, companyPublicDocuments, personalDocuments } = documents
    // The list has the same four entries at each render, so the hook inside is called equally
    // often, as React requires.
    return [companyInternalDocuments, companyPublicDocuments, personalDocuments, undefined].map(shelf => {
      // All three shelves are emptied before each case, so the document lies in one of them at
      // most, and in none for the last entry.
      for (const other of [companyInternalDocuments, companyPublicDocuments, personalDocuments]) other.reset()
      shelf?.reset([{ id: 9 }])

      return useEditableDocument(document)
    })
  })
  expect(current).toEqual(expected)
})
