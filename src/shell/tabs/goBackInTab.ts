import { findStack, goBackToList, navigationRef, type TabItem } from '@/core/navigation'

/**
 * For a press on the tab in view: back towards its first screen, but no further than to what a link has laid the others
 * over. Says whether there was a way to go.
 */
export function goBackInTab({ name }: TabItem): boolean {
  const stack = findStack(name)
  const first = stack?.routes[0]
  if (!stack?.index || !first) return false
  navigationRef.dispatch({ ...goBackToList(stack, first.name), target: stack.key })
  return true
}
