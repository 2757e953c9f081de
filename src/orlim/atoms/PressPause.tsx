import { createContext, type PropsWithChildren, useContext } from 'react'

import { useHasJustChanged } from '@/core/hooks'

const PauseContext = createContext(false)

/** Whether presses are to be let go by for the moment. Whatever can be pressed asks this. */
export const useIsPressPaused = () => useContext(PauseContext)

interface PressPauseProps {
  /** What the buttons inside are about to do, in any form that changes with it. */
  meaning: unknown
}

/**
 * For buttons that change their meaning in place, such as "Clock in" and "Clock out". Whoever taps twice means the
 * button that they saw: after a change, the new one takes no press for a second. It looks the same all along.
 *
 * Keep it mounted while a loader stands in for the buttons, and let the loader count as a meaning: the second begins
 * when the buttons are back.
 */
export const PressPause = ({ meaning, children }: PropsWithChildren<PressPauseProps>) => (
  <PauseContext value={useHasJustChanged(meaning)}>{children}</PauseContext>
)
