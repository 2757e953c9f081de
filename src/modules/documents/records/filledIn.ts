import { createEmitter } from '@/platform/emitter'

/** Tells of a document that was just filled in: its preview would ask for it again until the next answer has come. */
export const filledIn = createEmitter<number | undefined>()
