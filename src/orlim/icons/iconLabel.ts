/** What a screen reader says for a press that only shows an icon and was given no words of its own. */
export function iconLabel(name: string) {
  const words = name.replaceAll('-', ' ').replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
