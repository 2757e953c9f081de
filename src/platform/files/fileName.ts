/** What somebody named a file, without what could lead out of its folder. */
export const toFileName = (name: string) =>
  name
    .replace(/[/\\:]/g, '_')

    .replace(/[\u0000-\u001f]/g, '')
    .replace(/^\.+/, '') || 'file'
