/** The library works in browsers as it is. Rejects when the text could not be copied. */
export async function copyText(text: string): Promise<void> {
  const { setStringAsync } = await import('expo-clipboard')
  if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text')
}
