import type { HostInstance } from 'react-native'

/** The keyboard on the screen. */
export interface ScreenKeyboard {
  /**
   * Told when the keyboard shows or hides: "will" before it moves, "did" once it has. Android only tells the
   * latter. The result ends the listening.
   */
  addListener(moment: 'will' | 'did', onChange: (isShown: boolean) => void): () => void
  /** Where it begins, from the window's top: what lies below that is covered. A browser's covers nothing. */
  getTop(): number | undefined
  /** Puts it away for what comes up from below. A browser's goes by itself, with the focus. */
  makeRoom(): void
  /** Whether the app has to keep its inputs clear of it. A browser does so by itself. */
  coversInputs: boolean
  /**
   * The input that is being written in. It may stand elsewhere than the view that asks: a phone says so as soon as the input
   * is measured there, and a browser, which measures everything, needs to know the view.
   */
  getFocusedInput(view?: HostInstance): HostInstance | null
}
