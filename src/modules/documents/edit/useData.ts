import { useEffect, useRef, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { requireSuccess } from '@/data/http'
import { type DocumentAttributes, DocumentModel } from '@/data/stores/documents'
import { DocumentFile } from '@/data/stores/files'
import { employeeStore } from '@/data/stores/people'

import { useFindDocument, useFindFolder } from '../records/shelves'
import { SPACES } from '../records/spaces'
import { nameInAddress } from './fileNames'

/** The document that is to be edited, from the shelves or, when it lies on none of them, from the platform. */
export function useOriginal() {
  const { documentId } = useScreenParams(ROUTES.documentEdit)
  const findDocument = useFindDocument()
  const [known] = useState(() => findDocument(documentId))
  const isMissing = documentId !== undefined && !known
  const { data, hasFailed, retry } = useAsyncData(async () => {
    if (!isMissing) return undefined
    const document = new DocumentModel({ id: documentId })
    requireSuccess(await document.fetch())
    return document
  }, [isMissing, documentId])

  const original = known ?? data
  return { original, hasFailed, isFetching: isMissing && !original && !hasFailed, retry }
}

/** What the form edits: a copy of the document, or a new one around a picked file. The lists see it once it is saved. */
export function useEditedDocument(original: DocumentModel | undefined): DocumentModel {
  const { fileUri, fileName, fileSize, folderId, space } = useScreenParams(ROUTES.documentEdit)
  const findFolder = useFindFolder()

  const buildNew = (): Partial<DocumentAttributes> => {
    if (!fileUri) throw new Error('Please provide a fileUri')
    return {
      file: new DocumentFile(fileUri, fileName ?? '', undefined, fileSize),
      filename: fileName || nameInAddress(fileUri),
      folder_id: findFolder(folderId)?.id ?? null,
      employee_id: space === SPACES.EMPLOYEE_MY_DOCUMENTS ? (employeeStore().currentId ?? null) : null,
      signature_status: null,
    }
  }
  const [document] = useState(() => new DocumentModel(original ? original.toJS() : buildNew()))

  // The folder that the form was opened with is the document's own, or was; only a choice moves the document.
  const knownFolderId = useRef(folderId)
  useEffect(() => {
    if (folderId === knownFolderId.current) return
    knownFolderId.current = folderId
    document.set({ folder_id: folderId ?? null })
  }, [document, folderId])

  return document
}
