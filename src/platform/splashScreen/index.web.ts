import type { SplashScreen } from './types'

/** The page brings its own, which lies over the app. */
export const splashScreen = {
  keep() {},
  async hide() {
    document.getElementById('splash')?.remove()
  },
} satisfies SplashScreen
