import { observer } from 'mobx-react-lite'
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { log } from '@/core/analytics'
import { noticeStore } from '@/core/network'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'
import { HEADER_HEIGHT } from '@/orlim/foundations/headerHeights'
import { Toast } from '@/orlim/molecules/Toast'
import { appState } from '@/platform/appState'
import { hasNativeDriver } from '@/platform/nativeDriver'

import { useSwipeAway } from './useSwipeAway'

export const toastLooks = {
  neutral: { color: 'grey800', textColor: 'white' },
  success: { color: 'viridian1200', textColor: 'white' },
  error: { color: 'radical1200', textColor: 'white' },
  warning: { color: 'yellow500', textColor: 'grey1000' },
} as const satisfies Record<string, { color: ColorName; textColor: ColorName }>

export type ToastKind = keyof typeof toastLooks

type ShowToast<Result = void> = (message: string, kind?: ToastKind) => Result

interface ToastToShow {
  key: number
  message: string
  kind: ToastKind
  leave: () => void
}

let count = 0

const NONE: readonly ToastToShow[] = []

/** After a second to notice it, people read some fifteen letters in each. */
const getTimeToRead = (message: string) => Math.max(4000, 1000 + (message.length / 15) * 1000)
const FADES_FOR = 500

const isAppInFront = () => appState.getCurrent() === 'active'
const canBeSeen = () => isAppInFront() && noticeStore().notice === undefined

const isFailure = ({ kind }: ToastToShow) => kind === 'error' || kind === 'warning'

const ToastContext = createContext<ShowToast<() => void>>((message, kind = 'neutral') => {
  log(`Not initialized toast context. Unable to show '${message}' with kind: ${kind}`)
  return () => {}
})

/**
 * Shows a short message over the app. It takes the place of one that is still there, but people read first what has failed.
 * Whoever has signed in or out since the screen was drawn is somebody else, and isn't told.
 */
export const useToast = (): ShowToast => useContext(ToastContext)

/** The same for what may be overcome while it still shows: the result takes the toast back. */
export const useRevocableToast = () => useContext(ToastContext)

const AnybodyContext = createContext<ShowToast>(() => {})

/** For what is known only once somebody was signed out, such as that the app could not start. */
export const useToastForAnybody = () => useContext(AnybodyContext)

interface ToastProviderProps {
  /** Changes with whoever is there; nothing while nobody is. */
  audience?: unknown
}

export const ToastProvider = observer(function ToastProvider({
  audience,
  children,
}: PropsWithChildren<ToastProviderProps>) {
  const [toasts, setToasts] = useState(NONE)
  const [toast, next] = toasts
  useSyncExternalStore(appState.onChange, isAppInFront)

  const [tell] = useState((): ShowToast<() => void> => (message, kind = 'success') => {
    const leave = () => setToasts(held => held.filter(other => other !== shown))
    const shown: ToastToShow = { key: ++count, message, kind, leave }
    // What has failed leaves once people have read it, and needn't say the same twice.
    setToasts(held => [...held.filter(other => isFailure(other) && other.message !== message), shown])
    return leave
  })

  // Who was signed out may still read why. The next person has nothing to do with it.
  useLayoutEffect(() => {
    if (audience) setToasts(NONE)
  }, [audience])

  const latest = useRef(tell)
  const showToAudience = useMemo(() => {
    const show: typeof tell = (...toast) => (latest.current === show ? tell(...toast) : () => {})
    return show
    // eslint-disable-next-line react-hooks/exhaustive-deps -- each audience has its own
  }, [audience, tell])
  useLayoutEffect(() => {
    latest.current = showToAudience
  }, [showToAudience])

  return (
    <ToastContext value={showToAudience}>
      <AnybodyContext value={tell}>{children}</AnybodyContext>
      {/* Nobody could read it below a notice or another app: it waits, and begins anew if it was cut short. */}
      {toast && canBeSeen() && <ShownToast key={toast.key} toast={toast} isFollowed={!!next} />}
    </ToastContext>
  )
})

/** Mounted anew for each toast, which so has its own time, and is read out even if the last one said the same. */
function ShownToast({
  toast: { message, kind, leave },
  isFollowed,
}: {
  toast: ToastToShow
  isFollowed: boolean
}) {
  const { top } = useSafeAreaInsets()
  const [isRead, setIsRead] = useState(false)
  const [isFading, setIsFading] = useState(false)
  const [opacity] = useState(() => new Animated.Value(1))
  const { offset, handlers } = useSwipeAway(leave)
  const timeToRead = getTimeToRead(message)

  useEffect(() => {
    const fade = () => {
      setIsFading(true)
      const animation = {
        toValue: 0,
        duration: FADES_FOR,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }
      Animated.timing(opacity, animation).start(({ finished }) => finished && leave())
    }
    const timer = setTimeout(fade, timeToRead)
    return () => clearTimeout(timer)
  }, [leave, opacity, timeToRead])

  useEffect(() => {
    const timer = setTimeout(() => setIsRead(true), timeToRead / 2)
    return () => clearTimeout(timer)
  }, [timeToRead])

  useEffect(() => {
    if (!isRead) return
    if (isFollowed) leave()
    else return appState.onChange(leave) // whoever puts the app away needn't be told again hours later
  }, [isRead, isFollowed, leave])

  return (
    <View
      pointerEvents="box-none"
      style={[styles.place, { top: top + HEADER_HEIGHT }]} // at the bottom it would cover what is pressed next
    >
      <Animated.View
        {...handlers}
        style={{ opacity, transform: [{ translateX: offset }], userSelect: 'none' }}
      >
        <Toast content={message} {...toastLooks[kind]} flat={isFading} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingHorizontal: dimensions.s24 },
})
