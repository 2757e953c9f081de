import { useAsyncData } from '@/core/hooks'
import { type Attachment, downloadFileToStorage } from '@/data/stores/files'

/** Brings a file of the platform to the device, where it can be shown; what was picked there is there already. */
export function useLocalCopy({ resource, sanitizedFilename }: Attachment) {
  const load = () => downloadFileToStorage(resource, sanitizedFilename)
  const { data: uri, ...answer } = useAsyncData(load, [resource, sanitizedFilename])
  return { ...answer, uri }
}
