import { createSingleton } from '@/core/state'
import { Uploads } from '@/data/stores/files'

/** By folder, and by space for what lies in none. */
export const documentUploads = createSingleton(Uploads, { emptiedAtLogout: true })
