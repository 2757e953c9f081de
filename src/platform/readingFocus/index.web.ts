import type { ReadingFocus } from './types'

/** Not `aria-hidden`: what is hidden that way could still be reached by the keyboard. */
const getLayerProps = (isCovered: boolean): object => ({ inert: isCovered })

/** What the space bar presses as well. Browsers know that of true buttons alone, and scroll the page otherwise. */
const PRESSED_BY_SPACE = '[role=radio], [role=checkbox], [role=tab]'

document.addEventListener('keydown', event => {
  const { target, key, repeat, defaultPrevented } = event
  if (key !== ' ' || defaultPrevented) return
  if (!(target instanceof HTMLElement && target.matches(PRESSED_BY_SPACE))) return
  event.preventDefault()
  if (!repeat) target.click()
})

let lastPressed: HTMLElement | null = null

document.addEventListener(
  'click',
  ({ target }) => {
    lastPressed = target instanceof Element ? target.closest('button, a, [role=button], [role=tab]') : null
  },
  { capture: true },
)

let namedDialogs = 0

function remember(inside: unknown = document.body) {
  const place = document.activeElement
  const isInside = inside instanceof Element && inside.contains(place)
  return () => {
    if (isInside && place instanceof HTMLElement && place.isConnected) place.focus({ preventScroll: true })
  }
}

export const readingFocus = {
  getLayerProps,
  passedByKeyboard: { tabIndex: -1 },
  moveInto(view) {
    const element = view as unknown as HTMLElement
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true })
  },
  nameDialog(inside) {
    const dialog = (inside as unknown as HTMLElement).closest('[aria-modal=true]')
    const heading = dialog?.querySelector('[role=heading], h1, h2, h3')
    if (heading) {
      heading.id ||= `dialog-name-${++namedDialogs}`
      dialog?.setAttribute('aria-labelledby', heading.id)
    } else if (lastPressed && !dialog?.hasAttribute('aria-label')) {
      dialog?.setAttribute('aria-label', lastPressed.getAttribute('aria-label') ?? lastPressed.innerText)
    }
  },
  useIsReading: () => false,
  isByKeyboard: view => view instanceof Element && view.matches(':focus-visible'),
  remember,
  returnTo(button) {
    const isLeft = document.activeElement === document.body
    if (isLeft && lastPressed === (button as unknown)) lastPressed?.focus({ preventScroll: true })
  },
  getWindowProps: getLayerProps,
  rememberWindow() {
    const goBack = remember()
    // What covers the window would give the focus back by itself, and scroll to where it was.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    return goBack
  },
} satisfies ReadingFocus
