import { currentSession, requireSession, requireSuccess } from '@/data/http'
import { ALL_TYPES, type DocumentCollection, folderStore } from '@/data/stores/documents'
import { FIXED_LEAVE_IDENTIFIERS, type LeaveModel } from '@/data/stores/timeoff'
import { createEmitter } from '@/platform/emitter'

/** Tells of the attachments of a form once they have gone up, which may be long after it was left. */
export const uploads = createEmitter<DocumentCollection>()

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
  const outcomes = await Promise.allSettled(
    picked.map(async document => requireSuccess(await document.save(attributes), document.id)),
  )
  uploads.emit(documents)
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason
}
