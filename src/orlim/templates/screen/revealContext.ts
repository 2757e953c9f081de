import { createContext, type RefObject } from 'react'
import type { View } from 'react-native'

/** Scrolls a view into sight, with its label. Outside a screen's scroll view it does nothing. */
export const RevealContext = createContext<(view: RefObject<View | null>) => void>(() => {})
