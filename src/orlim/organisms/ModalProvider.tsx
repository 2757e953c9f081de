/*
 * Shares one flag between whatever modal is open and the dark layer behind it. A modal calls
 * `setVisible` from `useModal`; the state in `ModalProvider` changes, and the backdrop fades in or
 * out. The flag is a plain boolean, not a count, so the last call decides.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'
import { hasNativeDriver } from '@/platform/nativeDriver'

import { ActionSheetProvider } from './ActionSheetProvider'
import { SheetHost } from './sheets/SheetHost'

interface ModalState {
  /** Whether the app is dimmed behind a modal. */
  visible: boolean
  setVisible: (visible: boolean) => void
}

/**
 * Outside a provider, reading gives `false` and setting does nothing, so no caller has to check
 * for one.
 */
const ModalContext = createContext<ModalState>({ visible: false, setVisible: () => {} })

export const useModal = () => useContext(ModalContext)

function Backdrop({ visible }: { visible: boolean }) {
  // Made in the state initialiser, so that one animated value lasts through every render and a
  // fade starts from where the last one stood.
  const [opacity] = useState(() => new Animated.Value(0))

  useEffect(() => {
    Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    }).start()
  }, [opacity, visible])

  // Touches switch at once with `visible`, ahead of the 200 ms fade: while it fades out, the
  // backdrop already lets presses through.
  return <Animated.View pointerEvents={visible ? 'auto' : 'none'} style={[styles.backdrop, { opacity }]} />
}

/** Over everything inside: first the dimming that a modal asks for, then the sheets. */
export function ModalProvider({ children }: PropsWithChildren) {
  const [visible, setVisible] = useState(false)
  // Keeps its identity until `visible` changes, so other renders of the provider don't re-render
  // those who use the context.
  const modal = useMemo(() => ({ visible, setVisible }), [visible])
  return (
    <ModalContext value={modal}>
      <SheetHost>
        <ActionSheetProvider>{children}</ActionSheetProvider>
        <Backdrop visible={visible} />
      </SheetHost>
    </ModalContext>
  )
}

/**
 * The two hex digits appended to the colour are its alpha: B8 is 184 of 255, about 72 % opaque.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.black}B8` },
})
