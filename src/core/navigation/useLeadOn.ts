import type { ScreenName, Screens } from './screenParams'
import { layOnTop } from './layOnTop'
import { useOwnScreen } from './useOwnScreen'

/** For a list that a link has opened: goes on to the record. A second list, laid over something else, makes way. */
export function useLeadOn() {
  const findOwnScreen = useOwnScreen()
  return <Name extends ScreenName>(
    name: Name,
    params: NonNullable<Screens[Name]>,
    record: keyof NonNullable<Screens[Name]> & string,
  ) => {
    const screen = findOwnScreen()
    if (!screen) return
    const { stack, place } = screen
    const routes = stack.routes.filter((_, index) => place === 0 || index !== place)
    screen.dispatch(layOnTop({ ...stack, routes }, { name, params, record }))
  }
}
