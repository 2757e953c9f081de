const FILE_STORAGE = '//s3.'
const VIDEO_DOWNLOAD = 'response-content-type=video'
const VIDEO_ENDINGS = ['avi', 'mkv', 'mov', 'mpeg', 'mp4', 'webm', 'wmv']

/** Covers are pictures or videos, and only their addresses tell which. Those of the file storage end in a signature. */
export function isVideo(address: string | null | undefined): boolean {
  if (!address) return false
  if (address.includes(FILE_STORAGE)) return address.includes(VIDEO_DOWNLOAD)
  return VIDEO_ENDINGS.includes(address.split('.').at(-1) ?? '')
}
