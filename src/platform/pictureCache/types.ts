/** Forgets the pictures that were shown: faces, for the most part. */
export type ClearPictureCache = () => Promise<void>
