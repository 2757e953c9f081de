import type { OpenCall } from '../../core/domain'
import type { UploadedFile } from '../../core/fields'
import { Answer, found } from '../../core/answer'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'

interface StoredFile {
  id: number
  filename: string
  content_type: string
  byte_size: number
  bytes: Buffer
}

/** Everything that somebody can open: avatars, documents, attachments. */
export const files = defineState(() => ({ all: new Table<StoredFile>(90001) }))

type Caller = { platform: Platform }

export function storeFile(from: Caller, { filename, contentType, bytes }: UploadedFile): StoredFile {
  return files(from).all.add({ filename, content_type: contentType, byte_size: bytes.length, bytes })
}

export const storeText = (from: Caller, filename: string, contentType: string, text: string) =>
  storeFile(from, { filename, contentType, bytes: Buffer.from(text) })

/** Behind the platform's address; it carries its own right to be read, because a picture is asked for without headers. */
export const filePath = ({ platform }: Caller, id: number) => platform.signer.sign(`/files/${id}`)

/** The same for files that are downloaded rather than shown: these lie on another host, to which the platform leads. */
export const downloadPath = ({ platform }: Caller, id: number) => platform.signer.sign(`/downloads/${id}`)

export function serveFile(from: Caller, id: number | undefined, isInline: boolean) {
  const file = found(files(from).all.get(id), 'file')
  return new Answer(200, file.bytes, {
    headers: {
      'Content-Type': file.content_type,
      'Content-Disposition': `${isInline ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(file.filename)}`,
      'Cache-Control': 'private, max-age=3600',
      // What somebody has uploaded must not run as a page of this origin.
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'X-Content-Type-Options': 'nosniff',
    },
  })
}

/** The whole address, for records that the app opens as they are. */
const fileUrl = (call: OpenCall, id: number) => `${call.origin}/platform${filePath(call, id)}`

/** A file as records list it. */
export function describeFile(call: OpenCall, id: number) {
  const file = files(call).all.get(id)
  if (!file) return null
  const { filename, content_type, byte_size } = file
  return { id, filename, content_type, byte_size, url: fileUrl(call, id) }
}
