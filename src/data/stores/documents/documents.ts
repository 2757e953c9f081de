import { DateTime } from 'luxon'

import { env, joinUrl } from '@/core/config'
import { formatDateWithLocale } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { deleteOnce, requireSuccess } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'
import { Policy, registerPolicy, Verbs } from '@/data/rights'

import { canPreview, isImage, isPdf } from '@/core/files'
import { sanitizeFilename, type DocumentFile } from '../files'
import { employeeStore } from '../people'
import { DocumentStatus, type DocumentSpace } from './documentTypes'
import { folderStore } from './folders'

export interface DocumentAttributes {
  id: number
  /** Null for a document of the company. */
  employee_id: number | null
  folder_id: number | null
  filename: string
  content_type: string | null
  /** Where the platform keeps the file, with a query; or the file itself, on its way there. */
  file: string | DocumentFile
  type: string | null
  space: DocumentSpace
  signature_status: string | null
  status: string | null
  /** In whole seconds. */
  ar_created_at: number
  leave_id: number | null
  permissions: object
}

type Attributes = Partial<DocumentAttributes>

export class DocumentModel extends Model<DocumentAttributes> {
  static urlRoot = '/documents'

  protected override trace({ employee_id, file, filename, folder_id, leave_id, space }: Attributes) {
    const name = filename || (typeof file === 'object' ? file.name : undefined)
    return {
      query: leave_id ? { leave_id } : employee_id ? { employee_id } : { space },
      shown: { filename: name, ...(folder_id !== undefined && { folder_id }) },
    }
  }

  get employee() {
    return employeeStore().get(this.get('employee_id'))
  }

  get isCompanyDocument(): boolean {
    return this.get('employee_id') === null
  }

  get folderId() {
    return this.get('folder_id') ?? null
  }

  get folder() {
    return folderStore().get(this.folderId)
  }

  get downloadUri(): string {
    const file = this.get('file')
    return joinUrl(env().apiEndpoint, typeof file === 'string' ? file : '')
  }

  get previewUri(): string {
    return `${this.downloadUri}&inline=true&source=mobile` // the file's address has a query already
  }

  /** The page on which somebody fills the document in, while it waits for that. */
  get urlToFill(): string | null {
    if (!this.pendingToFill) return null
    return joinUrl(env().frontendEndpoint, `/my-documents/${this.folderId ?? 'list'}/${this.id}`)
  }

  get canPreview(): boolean {
    return canPreview(this.get('content_type'))
  }

  get isPdf(): boolean {
    return isPdf(this.get('content_type'))
  }

  get isImage(): boolean {
    return isImage(this.get('content_type'))
  }

  get type() {
    return this.get('type')
  }

  get space() {
    return this.get('space')
  }

  get signatureStatus() {
    return this.get('signature_status') ?? null
  }

  get status() {
    return this.get('status') ?? null
  }

  get pendingToSign(): boolean {
    return this.signatureStatus === 'pending' || this.signatureStatus === 'partially_signed'
  }

  /** The request to sign could not be delivered. */
  get isBouncedSignature(): boolean {
    return this.signatureStatus === 'bounced_email'
  }

  get pendingToFill(): boolean {
    return this.status === DocumentStatus.ToFill
  }

  get sanitizedFilename(): string {
    return sanitizeFilename(this.get('filename') ?? '')
  }

  get formattedDate(): string {
    const seconds = this.get('ar_created_at')
    return seconds === undefined ? '' : formatDateWithLocale(DateTime.fromSeconds(seconds), 'longMonthDay')
  }

  /**
   * Once the platform has put it away, the document leaves its collection; whoever shows it in another list takes
   * it out there. A refusal rejects and changes nothing. For a document of no collection nothing is sent.
   */
  async moveToTrashbin(): Promise<void> {
    const { collection, id } = this
    if (!collection) return
    if (!this.isNew) {
      const remove = () => collection.rpc('move_to_trash_bin', { document_ids: [id] })
      requireSuccess(await deleteOnce(this.url(), remove))
    }
    collection.remove(this)
  }
}

class DocumentPolicy extends Policy<DocumentModel> {
  protected readonly paths = { [Verbs.editDocument]: 'update' }
}
registerPolicy(DocumentModel, DocumentPolicy)

export class DocumentCollection extends CacheableCollection<DocumentModel> {
  override readonly indexes = ['employee_id']

  override url() {
    return '/documents'
  }

  override model() {
    return DocumentModel
  }
}

/** Screens that show one shelf or one task hold collections of their own. */
export const documentStore = createSingleton(DocumentCollection, { emptiedAtLogout: true })
