import { createSingleton } from '@/core/state'
import { Uploads } from '@/data/stores/files'

/** By task. */
export const taskUploads = createSingleton(Uploads, { emptiedAtLogout: true })
