import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { ROUTES, useLeaveForList, useScreenParams } from '@/core/navigation'
import { asOneChange, mayHaveArrived, requireSuccess } from '@/data/http'
import type { DocumentCollection, DocumentModel } from '@/data/stores/documents'
import { DocumentFile } from '@/data/stores/files'
import { CustomFieldValueModel, ModelRefs, sendValue, toKeptValue } from '@/modules/custom_fields'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { documentUploads } from '../records/documentUploads'
import { useDocuments } from '../records/DocumentsProvider'
import { useFindFolder } from '../records/shelves'
import { getDocumentsBySpace } from '../records/spaces'
import { nameInAddress, splitFileName } from './fileNames'

/**
 * Keyboards leave a blank behind a word that they have suggested. Whoever has emptied the name still sees the old one, in grey.
 */
function tidyTypedName(document: DocumentModel) {
  const { filename: keptName } = document.committedAttributes
  const typedName = document.get('filename') ?? ''
  if (typedName === keptName) return
  const { fileName, fileExtension } = splitFileName(typedName.trim())
  const name = fileName.trim()
  document.set({ filename: name ? name + fileExtension : keptName })
}

async function saveDocument(document: DocumentModel, shelf: DocumentCollection, original?: DocumentModel) {
  const file = document.get('file')
  if (document.isNew && typeof file === 'object') {
    const { uri, type, size } = file
    document.collection = shelf // other papers there may have the same name
    document.set({ file: new DocumentFile(uri, document.get('filename') || nameInAddress(uri), type, size) })
  }
  if (!document.isNew && !document.hasChanges()) return
  // Only what was changed: the rest may have moved on meanwhile, as its signatures do.
  const changes = document.isNew ? {} : document.changes
  requireSuccess(await document.save(changes, { patch: true }), document.id)
  original?.receive(document.toJS()) // at once: later, the next save may have brought it further
}

/** Sends the value from a record of its own: the one that the form shows goes on holding what was typed. */
async function saveValue(shown: CustomFieldValueModel, documentId: number) {
  const { id, field_id, field_type, resource_id, value = null } = shown.toJS()
  const place = { field_id, resource_id, model: ModelRefs.documentsFolder }
  const copy = new CustomFieldValueModel({ id, ...place })
  copy.setModelRef(ModelRefs.document)
  copy.setInstanceId(documentId)
  const attributes = { ...place, value: toKeptValue(field_type, value) }
  const sent = await sendValue(copy, attributes, { patch: true }).catch((failure: unknown) => {
    if (mayHaveArrived(failure)) shown.touched.sendAnyway() // so that it can be put back
    throw failure
  })
  shown.set({ id: sent.id })
  shown.commitChanges()
}

async function saveValues(values: readonly CustomFieldValueModel[], documentId: number) {
  const changed = values.filter(record => record.hasChanges())
  const saves = await Promise.allSettled(changed.map(record => saveValue(record, documentId)))
  for (const save of saves) if (save.status === 'rejected') throw save.reason
}

/**
 * Saves the document, then its fields, then goes back to the spaces. What was saved before something failed is not
 * sent again by the next try.
 */
export function useSubmitDocument(document: DocumentModel, original: DocumentModel | undefined) {
  const tellFailure = useFailureToast()
  const documents = useDocuments()
  const findFolder = useFindFolder()
  const { space } = useScreenParams(ROUTES.documentEdit)
  const { isBusy, run } = useSingleRun()
  const leaveForSpaces = useLeaveForList(ROUTES.documentsScreen)

  const save = async (values: readonly CustomFieldValueModel[]) => {
    tidyTypedName(document)
    document.set({ space: findFolder(document.folderId)?.space ?? space ?? document.space })
    const shelf = getDocumentsBySpace(document.space, documents)
    const upload = {
      place: document.folderId ?? document.space,
      names: document.isNew ? [document.get('filename') ?? ''] : [],
      known: shelf.toJS(),
    }
    await documentUploads().track(upload, async () => {
      await saveDocument(document, shelf, original)
      if (!original) shelf.add(document.toJS()) // also if its fields fail: whoever missed it would file it again
      if (document.id !== undefined) await saveValues(values, document.id)
    })
    leaveForSpaces()
  }

  const submit = (values: readonly CustomFieldValueModel[]) => {
    log(logEvents.document.load)
    return run(() => {
      tellFailure.takeBack()
      return asOneChange(() => save(values)).catch(error => {
        ErrorLogger.trackError(error, { type: 'Documents' })
        tellFailure()
      })
    })
  }
  return { isBusy, submit }
}
