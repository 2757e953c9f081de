/** The name that a file gets on the device: nothing in it can be a path or needs to be written differently. */
export const sanitizeFilename = (name: string) => name.replace(/[^A-Za-z\d.]/g, '_')
