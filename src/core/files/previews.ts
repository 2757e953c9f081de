/** The media types that the app can show by itself. A vector drawing is no picture to it. */
export const PREVIEW_CONTENT_TYPES_REGEX = {
  pdf: /application\/pdf/i,
  image: /^(?!.*svg).*image/i,
} as const

type MediaType = string | null | undefined

export const isPdf = (mediaType: MediaType) => PREVIEW_CONTENT_TYPES_REGEX.pdf.test(mediaType ?? '')
export const isImage = (mediaType: MediaType) => PREVIEW_CONTENT_TYPES_REGEX.image.test(mediaType ?? '')
export const canPreview = (mediaType: MediaType) => isPdf(mediaType) || isImage(mediaType)
