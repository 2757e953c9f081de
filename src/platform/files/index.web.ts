import type { FileRecord, Files } from './types'

export type { FileRecord } from './types'

const files = {
  async toUploadable({ uri, name, type }: FileRecord) {
    const content = await (await fetch(uri)).blob()
    return new File([content], name, { type: type ?? content.type })
  },
  isUploadable: (value: unknown) => value instanceof Blob,
} satisfies Files

export const { toUploadable, isUploadable } = files
