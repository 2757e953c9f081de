/*
 * Runs the submit hook against a fake platform that accepts the document but refuses its field
 * value, and then looks at the shelf.
 */
import { act, renderHook } from '@testing-library/react-native'

import { fakePlatform, refuse } from '@/data/rest/testing/fakePlatform'
import { DocumentModel } from '@/data/stores/documents'
import { DocumentFile } from '@/data/stores/files'
import { CustomFieldValueModel } from '@/modules/custom_fields'

import { useDocuments } from '../records/DocumentsProvider'
import { useSubmitDocument } from './useSubmitDocument'

jest.mock('@/core/navigation', () => ({
  ...jest.requireActual('@/core/navigation'),
  // The document has no folder, so this space decides on which shelf it is put.
  useScreenParams: () => ({ space: 'employee_my_documents' }),
  useLeaveForList: () => jest.fn(),
}))

test('a paper stands on its shelf once the platform has it, also if one of its details is refused', async () => {
  fakePlatform({
    'POST /documents': { id: 5, filename: 'Passport.png' },
    'POST /custom_fields/values/document/5': refuse(500),
  })
  const file = new DocumentFile('file:///1.png', 'Passport.png')
  const document = new DocumentModel({ file, filename: 'Passport.png', employee_id: 1 })
  const number = new CustomFieldValueModel({ field_id: 3 })
  // Only records with changes are sent, so the value is set for the refused request to take place.
  number.set({ value: 'X123' })
  const { result } = await renderHook(() => ({
    ...useSubmitDocument(document, undefined),
    shelf: useDocuments().personalDocuments,
  }))
  // The hook catches the refusal itself, so this resolves and the check below is reached.
  await act(() => result.current.submit([number]))
  expect(result.current.shelf.toJS()).toMatchObject([{ id: 5, filename: 'Passport.png' }])
})
