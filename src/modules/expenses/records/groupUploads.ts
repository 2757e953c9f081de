import { createSingleton } from '@/core/state'
import { Uploads } from '@/data/stores/files'

/** The papers of a whole group, by group. */
export const groupUploads = createSingleton(Uploads, { emptiedAtLogout: true })
