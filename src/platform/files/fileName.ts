/** What somebody named a file, without what could lead out of its folder. One without a name comes as ".pdf". */
export const toFileName = (name: string) =>
  name
    .replace(/[/\\:]/g, '_')

    .replace(/[\u0000-\u001f]/g, '')
    .replace(/^\.+/, 'file.') || 'file'

/**
 * In a browser the address of a file says nothing about it. What stands behind "#" is not used to find it, and carries
 * its name, as a path's end does on a phone.
 */
export const withName = (address: string, name: string) => `${address}#${encodeURIComponent(name)}`
