import { pagesStore } from './pagesStore'
import { createNavigationContainerRef } from './routerInternals'
import { ROUTES } from './routes'
import type { Screens } from './screenParams'

const container = createNavigationContainerRef<Screens>()

/** What all forms of `navigate` have in common. */
type Navigate = (name: unknown, params?: { localUri?: string }, ...options: unknown[]) => void
const navigate = container.navigate as Navigate
const { dispatch } = container

/**
 * The inner navigation container, for code that navigates or asks for the current screen from outside any screen. Pages
 * with an address lie over all its screens: they are left before it opens one, or nobody would see it.
 */
export const navigationRef = Object.assign(container, {
  navigate: ((name, params, ...options) => {
    const pages = pagesStore()
    // Closing a photo leads back to where it was pressed.
    if (name === ROUTES.previewModal && params?.localUri && pages.areOpen()) {
      return pages.setPhoto(params.localUri)
    }
    pages.leave()
    navigate(name, params, ...options)
  }) as Navigate as typeof container.navigate,
  dispatch: (action: Parameters<typeof dispatch>[0]) => {
    if (typeof action === 'object' && action.type === 'NAVIGATE') pagesStore().leave()
    dispatch(action)
  },
})
