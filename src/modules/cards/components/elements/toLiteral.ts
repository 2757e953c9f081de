/** A value as it may stand in a script, and in a script within a page: nothing in it can end either. */
export const toLiteral = (value: unknown): string =>
  (JSON.stringify(value) ?? 'null').replace(
    /[<>\u2028\u2029]/g,
    character => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )
