/** The package brings no declarations of its own; these cover what we use. */
declare module 'apollo-upload-client/UploadHttpLink.mjs' {
  import type { ApolloLink } from '@apollo/client'

  interface UploadHttpLinkOptions {
    uri: string | (() => string)
    fetch: typeof fetch
    headers: Record<string, string>
    credentials: RequestCredentials
    isExtractableFile(value: unknown): boolean
    formDataAppendFile(form: FormData, fieldName: string, file: Blob): void
  }

  const UploadHttpLink: new (options: UploadHttpLinkOptions) => ApolloLink
  export default UploadHttpLink
}
