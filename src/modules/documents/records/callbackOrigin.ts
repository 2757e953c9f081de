/** Where the signing page leads to once the document is signed or filled in. */
export const CallbackOrigin = { INBOX: 'inbox', FOLDER: 'folder', GO_BACK: 'go_back' } as const
export type CallbackOrigin = (typeof CallbackOrigin)[keyof typeof CallbackOrigin]
