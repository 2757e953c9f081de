import { getMimetypeByName, isImage, isPdf } from '@/core/files'
import type { FileRecord } from '@/platform/files'

import { sanitizeFilename } from './sanitizeFilename'

/** A file as a request carries it. */
export class DocumentFile implements FileRecord {
  readonly type: string | null

  constructor(
    readonly uri: string,
    readonly name: string,
    pickedType?: string | null,
    readonly size?: number | null,
  ) {
    this.type = mimetypeOf(uri, name, pickedType)
  }
}

/**
 * The name says it, or else the picker. The address comes last: the phone's library copies a HEIC picture as it is, and
 * calls the copy ".jpeg".
 */
const mimetypeOf = (uri: string, name: string, pickedType: string | null | undefined) =>
  getMimetypeByName(name) ?? pickedType ?? getMimetypeByName(uri)

/** A file that somebody adds to a record, or that the record has already. */
export abstract class Attachment {
  abstract readonly isLocal: boolean

  constructor(
    readonly type: string | null | undefined,
    /** Where the file lies, on the device or on the platform. */
    readonly resource: string,
    readonly name: string,
  ) {}

  get isImage() {
    return isImage(this.type)
  }

  get isPdf() {
    return isPdf(this.type)
  }

  get sanitizedFilename() {
    return sanitizeFilename(this.name)
  }

  toUploadFormat() {
    return new DocumentFile(this.resource, this.name, this.type)
  }
}

/** A file picked on the device and not uploaded yet. */
export class LocalAttachment extends Attachment {
  readonly isLocal = true

  constructor({ uri, name, type }: FileRecord) {
    super(mimetypeOf(uri, name, type), uri, name)
  }
}

/** A file as the platform lists it with a record. */
export interface StoredFile {
  id?: number
  content_type?: string | null
  /** Missing while the platform still makes the file. */
  url?: string | null
  filename: string
}

export class RemoteAttachment extends Attachment {
  readonly isLocal = false
  readonly id?: number
  readonly url: string

  constructor({ id, content_type, url, filename }: StoredFile) {
    super(content_type, url ?? '', filename)
    this.id = id
    this.url = url ?? ''
  }
}
