import type { HostInstance, ViewProps } from 'react-native'

/** Where a screen reader reads, and what a keyboard is at. */
export interface ReadingFocus {
  /** For the view around what can be covered: while it is, neither of them gets into it. */
  getLayerProps(isCovered: boolean): ViewProps
  /** For a press that keyboards pass by, as they have another way. A phone would take it from screen readers, too. */
  passedByKeyboard: Pick<ViewProps, 'tabIndex'>
  /**
   * Goes into what has come up, unless something in it has taken the focus by itself. A phone needs `collapsable={false}`
   * on a view that is only there for this, or for its name: it leaves out what draws nothing.
   */
  moveInto(view: HostInstance): void
  /** Calls the dialog around a view by its first heading, or else by the button that has opened it. Phones need no name. */
  nameDialog(inside: HostInstance): void
  /** Whether a screen reader is on. A browser doesn't tell. */
  useIsReading(): boolean
  /** Whether what has taken the focus was reached by keyboard, and not by a press. */
  isByKeyboard(view: unknown): boolean
  /** Notes the place, unless it lies outside a given view. The answer goes back there. */
  remember(inside?: HostInstance | null): () => void
  /**
   * For a button that can be pressed again: a browser has taken the focus from it. It gets it back if it was the last to be
   * pressed and nothing else has it by now.
   */
  returnTo(button: HostInstance | null): void
  /**
   * The same two for what lies below a `Modal`. On a phone that is a window of its own: the system keeps everybody out of
   * the one below, and brings them back to where they were.
   */
  getWindowProps(isCovered: boolean): ViewProps
  rememberWindow(): () => void
}
