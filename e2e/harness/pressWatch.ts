/*
 * An init script starts a mutation observer in each document before the page's own scripts run.
 * Added nodes are narrowed to elements that can be pressed or focused, and after a delay each is
 * judged by role, then name, then nesting.
 */
import type { BrowserContext } from 'playwright-core'

/**
 * Has every page look at what can be pressed, as it appears. What a screen reader could not tell people of ends in the
 * console, and so fails the journey.
 */
export const watchPresses = (context: BrowserContext) =>
  context.addInitScript(() => {
    const { setTimeout } = window // the real one: journeys may stop the clock
    const SETTLED = 1000
    const PRESSES =
      'a[href], button, input:not([type=file]), select, textarea, ' +
      ['button', 'checkbox', 'link', 'menuitem', 'option', 'radio', 'switch', 'tab']
        .map(role => `[role=${role}]`)
        .join()
    const FOCUSABLE = '[tabindex="0"]:not([role])'

    // An `aria-label` or `alt` replaces the content even when empty, as `??` passes over null
    // only: `aria-label=""` around "Save" gives no name.
    function getName(node: Node): string {
      if (!(node instanceof Element)) return node.textContent ?? ''
      if (node.getAttribute('aria-hidden') === 'true') return ''
      const label = node.getAttribute('aria-label') ?? node.getAttribute('alt')
      return label ?? Array.from(node.childNodes, getName).join(' ')
    }

    function getFault(element: Element) {
      if (!element.matches(PRESSES)) return 'has no role'
      if (!getName(element).trim()) return 'has no name'
      // Starts at the parent, since `closest` would otherwise match the element itself.
      return element.parentElement?.closest(PRESSES) && 'lies in another one, where nobody finds it'
    }

    const judge = (element: Element) => {
      // Within the delay, the element may have been removed or hidden.
      if (!element.isConnected || !element.checkVisibility() || element.closest('[aria-hidden=true]')) return
      const fault = getFault(element)
      if (fault) console.error(`What can be pressed ${fault}: ${element.outerHTML.slice(0, 500)}`)
    }

    const handleChanges = (changes: MutationRecord[]) => {
      const added = changes.flatMap(({ addedNodes }) => Array.from(addedNodes))
      // A record names only the root of an inserted subtree, so its descendants are searched too.
      const found = added.flatMap(node =>
        node instanceof Element
          ? [node, ...Array.from(node.querySelectorAll('*'))].filter(each =>
              each.matches(`${PRESSES}, ${FOCUSABLE}`),
            )
          : [],
      )
      // The set drops repeats, as when parent and child arrive in separate records.
      if (found.length > 0) setTimeout(() => new Set(found).forEach(judge), SETTLED)
    }
    new MutationObserver(handleChanges).observe(document, { childList: true, subtree: true })
  })
