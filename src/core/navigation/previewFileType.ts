/** What the preview screen can show; a file of any other kind opens there without a type. */
export const PreviewFileType = { image: 'image', pdf: 'pdf', video: 'video' } as const

export type PreviewFileType = (typeof PreviewFileType)[keyof typeof PreviewFileType]
