/** A file of the device as the pickers and the camera hand it over. */
export interface FileRecord {
  uri: string
  name: string
  /** The media type, where it is known. */
  type?: string | null
  /** In bytes, where the picker knows it: it tells files of one name apart. */
  size?: number | null
}

export interface Files {
  /** Turns a file record into what a form or a GraphQL upload can carry. */
  toUploadable(file: FileRecord): Promise<Blob>
  /** Whether a value came from `toUploadable`: the GraphQL upload link must be told. */
  isUploadable(value: unknown): boolean
  /**
   * Copies what lies at the address into the app's own files under the given name, of which nothing that could be
   * a path is left. Each copy has an address of its own, which leads nowhere once the copies were deleted.
   */
  saveFile(address: string, name: string): Promise<string>
  /**
   * Deletes every such copy, and what was picked, photographed or scanned on a phone; copies that are still on their
   * way are never there.
   */
  deleteSavedFiles(): Promise<void>
}
