import { createContext, type PropsWithChildren, useContext, useEffect, useRef, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { log } from '@/core/analytics'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'
import { TAB_BAR_HEIGHT } from '@/orlim/foundations/tabBarHeight'
import { Toast } from '@/orlim/molecules/Toast'
import { hasNativeDriver } from '@/platform/nativeDriver'

import { useSwipeAway } from './useSwipeAway'

const toastKinds = {
  neutral: 'grey800',
  success: 'viridian1200',
  error: 'radical1200',
  warning: 'yellow500',
} as const satisfies Record<string, ColorName>

export type ToastKind = keyof typeof toastKinds

type ShowToast = (message: string, kind?: ToastKind) => void

const SHOWN_FOR = 4000
const FADES_FOR = 500

const ToastContext = createContext<ShowToast>((message, kind = 'neutral') => {
  void log(`Not initialized toast context. Unable to show '${message}' with kind: ${kind}`)
})

/** Shows a short message over the app. It takes the place of one that is still there. */
export const useToast = () => useContext(ToastContext)

export function ToastProvider({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets()
  const [toast, setToast] = useState<{ message: string; kind: ToastKind; isFading: boolean }>()
  const [opacity] = useState(() => new Animated.Value(1))
  const { offset, handlers, putBack } = useSwipeAway()
  const fadeTimer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const [showToast] = useState(() => (message: string, kind: ToastKind = 'success') => {
    const fade = () => {
      setToast({ message, kind, isFading: true })
      const animation = {
        toValue: 0,
        duration: FADES_FOR,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }
      // A fade that a newer toast cuts short must leave that one in place.
      Animated.timing(opacity, animation).start(({ finished }) => finished && setToast(undefined))
    }
    clearTimeout(fadeTimer.current)
    fadeTimer.current = setTimeout(fade, SHOWN_FOR)
    putBack()
    opacity.setValue(1)
    setToast({ message, kind, isFading: false })
  })
  useEffect(() => () => clearTimeout(fadeTimer.current), [])

  return (
    <ToastContext value={showToast}>
      {children}
      {toast && (
        <View
          pointerEvents="box-none"
          style={[styles.place, { bottom: bottom + TAB_BAR_HEIGHT + dimensions.s24 }]}
        >
          <Animated.View
            {...handlers}
            style={{ opacity, transform: [{ translateX: offset }], userSelect: 'none' }}
          >
            <Toast content={toast.message} color={toastKinds[toast.kind]} flat={toast.isFading} />
          </Animated.View>
        </View>
      )}
    </ToastContext>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingHorizontal: dimensions.s24 },
})
