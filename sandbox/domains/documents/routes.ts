/*
 * Lists, uploads, changes and trashes documents, and lists folders. Documents are looked up
 * through visible, which first puts due signed copies in place and then keeps what belongs to the
 * caller's company, is not in the trash and may be read. Changes need the edit right from rightsOn
 * as well, and a new folder has to pass checkFolder.
 */
import type { DocumentAttributes, DocumentSpace } from '@/data/stores/documents'
import { found, refuse, refuseFields } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { downloadPath, files, storeFile } from '../files/state'
import { colleagues } from '../people/directory'
import { employeePermissions } from '../rights/employeePermissions'
import { finishSignedCopies } from './signedCopies'
import { documents, type Document } from './state'

const ownerOf = (call: Call, { employee_id }: Pick<Document, 'employee_id'>) =>
  colleagues(call).find(({ id }) => id === employee_id)

/** Somebody's own papers follow their right on that person, the company's those on its two shelves. */
export function rightsOn(
  call: Call,
  document: Pick<Document, 'employee_id' | 'space'>,
): { read: boolean; edit: boolean } {
  const owner = ownerOf(call, document)
  if (document.employee_id !== null) {
    // An owner who is not among the caller's colleagues leaves neither right.
    return owner ? employeePermissions(call, owner).documents : { read: false, edit: false }
  }
  const own = employeePermissions(call, call.me.employee)
  // A space other than 'company_public' is treated as internal, so callers have to deal with
  // personal folders before asking with a null employee_id.
  const { see, edit } = document.space === 'company_public' ? own.public_documents : own.internal_documents
  return { read: see, edit }
}

function present(call: Call, document: Document): DocumentAttributes {
  // Neither the file's id nor the trash flag goes out; the id is replaced by a download path.
  const { file_id, is_in_trash, ...rest } = document
  return {
    ...rest,
    content_type: files(call).all.get(file_id)?.content_type ?? null,
    file: downloadPath(call, file_id),
    permissions: { update: rightsOn(call, document).edit },
  }
}

function visible(call: Call) {
  // Has to run before the list is made, since it can give a document another file_id.
  finishSignedCopies(call)
  return documents(call).all.filter(
    document =>
      document.company_id === call.me.company.id && !document.is_in_trash && rightsOn(call, document).read,
  )
}

/**
 * A document that is trashed, unreadable or of another company is reported just like one that does
 * not exist.
 */
export const findDocument = (call: Call, id: number | undefined) =>
  found(
    visible(call).find(document => document.id === id),
    'document',
  )

const SPACES: DocumentSpace[] = ['employee_my_documents', 'company_public', 'company_internal']

/**
 * Unknown text gives undefined, which an upload turns into 'employee_my_documents'.
 */
const readSpace = (text: string | undefined) => SPACES.find(space => space === text)

/** A folder that only shows what the company puts there takes nothing from anybody else. */
function checkFolder(call: Call, folderId: number | null) {
  const folder = folderId === null ? null : found(documents(call).folders.get(folderId), 'folder')
  // No folder passes. For a type that starts with "readonly" only the admin role does.
  if (folder?.type.startsWith('readonly') && call.me.access.role !== 'admin') {
    refuseFields({ folder_id: ['Nothing can be added to this folder'] })
  }
}

function updateDocument(call: Call) {
  const { body } = call
  const document = findDocument(call, call.params.number('id'))
  if (!rightsOn(call, document).edit) refuse(403, 'You may not change this document')
  // Without a filename the old one stays, while one of blanks alone is trimmed to nothing and
  // refused.
  const filename = body.text('filename')?.trim() ?? document.filename
  if (filename === '') refuseFields({ filename: ['is empty'] })
  // A folder_id that is sent as null takes the document out of its folder; one that is not sent
  // leaves it there.
  const folder_id = body.has('folder_id') ? (body.number('folder_id') ?? null) : document.folder_id
  // Checked only on a move, so a document already in a readonly folder can still be renamed by
  // somebody with the edit right.
  if (folder_id !== document.folder_id) checkFolder(call, folder_id)
  const upload = body.file('file')
  // Without an upload the last argument is undefined, which Object.assign ignores, so the file
  // stays.
  Object.assign(document, { filename, folder_id }, upload && { file_id: storeFile(call, upload).id })
  return present(call, document)
}

export const documentRoutes: Routes = {
  'GET /documents': call => {
    const { query } = call
    const [ids, employeeId, leaveId] = [
      query.numbers('ids'),
      query.number('employee_id'),
      query.number('leave_id'),
    ]
    // Compared as sent, without readSpace: an unknown space gives an empty list, not the default
    // one.
    const space = query.text('space')
    return visible(call)
      .filter(
        document =>
          (!ids || ids.includes(document.id)) &&
          (employeeId === undefined || document.employee_id === employeeId) &&
          (leaveId === undefined || document.leave_id === leaveId) &&
          (space === undefined || document.space === space),
      )
      .map(document => present(call, document))
  },

  'GET /documents/:id': call => present(call, findDocument(call, call.params.number('id'))),

  'POST /documents': call => {
    const { body, me } = call
    const upload = body.file('file')
    if (!upload) return refuseFields({ file: ['is missing'] })
    const space = readSpace(body.text('space')) ?? 'employee_my_documents'
    // An employee_id sent along with a company space is dropped. The same target is used for the
    // rights check and for the new row, so the two cannot differ.
    const target = {
      space,
      employee_id: space === 'employee_my_documents' ? (body.number('employee_id') ?? me.employee.id) : null,
    }
    if (!rightsOn(call, target).edit) return refuse(403, 'You may not add documents here')
    const folder_id = body.number('folder_id') ?? null
    checkFolder(call, folder_id)
    return present(
      call,
      documents(call).all.add({
        ...target,
        folder_id,
        company_id: me.company.id,
        filename: body.text('filename') || upload.filename,
        file_id: storeFile(call, upload).id,
        type: body.text('type') ?? null,
        signature_status: null,
        status: null,
        leave_id: body.number('leave_id') ?? null,
        ar_created_at: Math.floor(call.platform.now().getTime() / 1000),
        is_in_trash: false,
      }),
    )
  },

  'PUT /documents/:id': updateDocument,
  'PATCH /documents/:id': updateDocument,

  'POST /documents/move_to_trash_bin': call => {
    // All ids are looked up and checked before the first flag is set, so one forbidden document
    // keeps the whole batch out of the trash. Without document_ids the answer is an empty list.
    const chosen = (call.body.numbers('document_ids') ?? []).map(id => findDocument(call, id))
    if (!chosen.every(document => rightsOn(call, document).edit))
      refuse(403, 'You may not delete this document')
    // Only the flag changes; the row stays in the table and visible leaves it out from now on.
    for (const document of chosen) document.is_in_trash = true
    return chosen.map(({ id }) => ({ id }))
  },

  'GET /folders': call => {
    const { query, me } = call
    const [space, type] = [query.text('space'), query.text('type')]
    // Folders for personal documents are listed for everybody in the company, since rights on
    // their contents are checked document by document. Other folders need the read right on their
    // space.
    return documents(call).folders.filter(
      folder =>
        folder.company_id === me.company.id &&
        (space === undefined || folder.space === space) &&
        (type === undefined || folder.type === type) &&
        (folder.space === 'employee_my_documents' ||
          rightsOn(call, { employee_id: null, space: folder.space }).read),
    )
  },
}
