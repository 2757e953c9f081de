import { createSingleton } from '@/core/state'
import { currentSession, requireSession, requireSuccess } from '@/data/http'
import { ALL_TYPES, type DocumentCollection, type DocumentModel, folderStore } from '@/data/stores/documents'
import { Uploads } from '@/data/stores/files'
import { FIXED_LEAVE_IDENTIFIERS, type LeaveModel } from '@/data/stores/timeoff'
import { createEmitter } from '@/platform/emitter'

import { nameOf } from './DocumentRow'

/** By leave. */
export const attachmentUploads = createSingleton(Uploads, { emptiedAtLogout: true })

/** Tells of each attachment once it has gone up, which may be long after its form was left. */
export const uploaded = createEmitter<DocumentModel>()

/** The folder for certificates, to which every attachment of a leave goes. The other folders stay known. */
async function getSickFolderId() {
  if (!folderStore().sickFolder) {
    await folderStore().fetch({ data: { type: ALL_TYPES.sick_leave }, remove: false, awaitForNetwork: true })
  }
  return folderStore().sickFolder?.id
}

/**
 * Uploads what has been picked since. It ends when every upload has ended, and fails if one of them did: those that
 * arrived are not sent again with the next save.
 */
export async function uploadAttachments(documents: DocumentCollection, leave: LeaveModel): Promise<void> {
  const picked = documents.filter(({ isNew }) => isNew)
  if (picked.length === 0) return
  const session = currentSession()
  const folderId = await getSickFolderId()
  requireSession(session)
  const isSickLeave = leave.leaveType?.identifier === FIXED_LEAVE_IDENTIFIERS.sick
  const attributes = {
    leave_id: leave.id,
    folder_id: folderId,
    type: isSickLeave ? ALL_TYPES.sick_leave : null,
  }
  const known = documents.toJS()
  const upload = (document: DocumentModel) =>
    attachmentUploads().track({ place: leave.id, names: [nameOf(document)], known }, async () => {
      requireSuccess(await document.save(attributes), document.id)
      uploaded.emit(document)
    })
  const outcomes = await Promise.allSettled(picked.map(upload))
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason
}
