import BottomSheet, {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFlatList,
  type BottomSheetHandleProps,
  type BottomSheetProps,
  BottomSheetScrollView,
  BottomSheetSectionList,
  BottomSheetTextInput,
  useBottomSheet,
} from '@gorhom/bottom-sheet'
import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  ReduceMotion,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

import { useTranslation } from '@/core/i18n'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LARGEST_SHEET } from '@/orlim/foundations/tokens'
import { useDialogName } from '@/orlim/molecules/useDialogName'
import { useShieldAround } from '@/orlim/stores/secondTapStore'
import { screenKeyboard } from '@/platform/keyboard'
import { readingFocus } from '@/platform/readingFocus'

import { SheetContent, type SheetContentProps } from './SheetContent'
import { OnceUp } from './OnceUp'
import { keepName, plainParts, type SheetParts, SheetPartsContext } from './sheetParts'

export interface SheetPanelHandle {
  /** Slides up to where the sheet starts, also while it is on its way down. */
  open: () => void
  close: () => void
}

export interface SheetPanelProps extends Omit<
  BottomSheetProps,
  'ref' | 'children' | 'onClose' | 'onChange' | 'animatedIndex' | 'backdropComponent'
> {
  ref: Ref<SheetPanelHandle>
  children: ReactNode
  /** What screen readers call the sheet, unless it has a heading. */
  label?: string
  /** The sheet has left the screen. Always the same function. */
  onClosed: () => void
  /** For one that nobody has asked for: it takes no touch until it has been up for a moment, which this hears of. */
  onSeen?: () => void
  /** Dims what lies behind; a press there closes the sheet. */
  hasBackdrop?: boolean
  content?: SheetContentProps
}

const SheetTextInput: SheetParts['TextInput'] = ({ ref, ...props }) => (
  <BottomSheetTextInput
    {...keepName(props)}
    ref={input => {
      if (ref) ref.current = input ?? null
    }}
  />
)

const sheetParts: SheetParts = {
  FlatList: props => <BottomSheetFlatList {...props} />,
  SectionList: props => <BottomSheetSectionList {...props} />,
  ScrollView: ({ children, ...props }) => (
    <BottomSheetScrollView {...props}>{children}</BottomSheetScrollView>
  ),
  TextInput: screenKeyboard.coversInputs ? SheetTextInput : plainParts.TextInput,
}

function Backdrop({ animatedIndex, style }: BottomSheetBackdropProps) {
  const { t } = useTranslation()
  const { close } = useBottomSheet()
  const dimming = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [-1, 0], [0, 1], Extrapolation.CLAMP),
  }))
  return (
    <Animated.View style={[style, styles.backdrop, dimming]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common.close')}
        {...readingFocus.passedByKeyboard} // they have Escape, and begin with what the sheet holds
        style={StyleSheet.absoluteFill}
        onPress={() => close()}
      />
    </Animated.View>
  )
}

/** The sheet itself: what moves, dims and follows the finger. Everything heavy comes with this file. */
export default function SheetPanel({
  ref,
  label,
  onClosed,
  onSeen,
  hasBackdrop = true,
  index = 0,
  content,
  style,
  children,
  ...props
}: SheetPanelProps) {
  const besideSheet = Math.max(0, (useWindowDimensions().width - LARGEST_SHEET) / 2)
  const sheet = useRef<BottomSheet>(null)
  const [isUp, setIsUp] = useState(false)
  const handleUp = useCallback(() => setIsUp(true), [])

  // The library stays silent when the keyboard goes while the sheet is closing, so its place tells. In a page that has
  // just got lower, a small sheet lies below the edge as well, until the library lifts it by the next frame.
  const position = useSharedValue(-1)
  useAnimatedReaction(
    () => position.value,
    (current, before) => {
      if (current !== -1 || before === null || before === -1) return
      requestAnimationFrame(() => {
        if (position.value === -1) scheduleOnRN(onClosed)
      })
    },
  )

  // The last order of a frame counts: the library would forget an `open` that follows a `close` at once.
  const order = useRef(0)
  const move = (action: () => void) => {
    cancelAnimationFrame(order.current)
    order.current = requestAnimationFrame(action)
  }
  const slideDown = () => move(() => sheet.current?.close())
  const close = () => {
    const hasAppeared = position.value > -1
    if (hasAppeared) slideDown()
    else onClosed() // it can't slide down before its first movement
  }
  useImperativeHandle(ref, () => ({ open: () => move(() => sheet.current?.snapToIndex(index)), close }))

  const dialog = useRef<View>(null)
  useEffect(() => {
    if (dialog.current) readingFocus.moveInto(dialog.current)
  }, [])
  useDialogName(dialog)
  useShieldAround()

  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <View
        ref={dialog}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        collapsable={false}
        style={styles.dialog}
        pointerEvents="box-none"
      >
        <BottomSheet
          enablePanDownToClose
          accessible={false}
          accessibilityRole={null}
          accessibilityLabel={null}
          activeOffsetY={FOR_THE_SHEET}
          keyboardBlurBehavior="restore"
          animationConfigs={ANIMATION}
          overrideReduceMotion={ReduceMotion.Never}
          backgroundStyle={styles.background}
          handleComponent={Handle}
          backgroundComponent={Background}
          {...props}
          ref={sheet}
          style={[style, { marginHorizontal: besideSheet }]}
          index={index}
          animatedIndex={position}
          backdropComponent={hasBackdrop ? Backdrop : undefined}
          // A page grows as the keyboard goes, and a sheet on its way down stops where the bottom was. The library knows the
          // new one a frame later.
          onClose={slideDown}
          onChange={onSeen && handleUp} // the others needn't be drawn once more
        >
          <SheetPartsContext value={sheetParts}>
            <SheetContent {...content}>{children}</SheetContent>
          </SheetPartsContext>
        </BottomSheet>
        {onSeen && <OnceUp isUp={isUp} onSeen={onSeen} />}
      </View>
    </GestureHandlerRootView>
  )
}

/** Until a finger has gone that far up or down, it may still scroll a row sideways. */
const FOR_THE_SHEET: [up: number, down: number] = [-8, 8]

/** What the library does on a phone; a page would get a spring that takes long to come to rest. */
const ANIMATION = { duration: 250, easing: Easing.out(Easing.exp) }

/** The library's own would be read out, as a slider. */
const Background = ({ style }: BottomSheetBackgroundProps) => <View pointerEvents="none" style={style} />

const Handle = ({ style }: BottomSheetHandleProps & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.handle, style]}>
    <View style={styles.grip} />
  </View>
)

const styles = StyleSheet.create({
  dialog: StyleSheet.absoluteFill,
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  background: {
    backgroundColor: colors.white,
    borderTopLeftRadius: borderRadius.abs016,
    borderTopRightRadius: borderRadius.abs016,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  handle: { alignItems: 'center', justifyContent: 'center', height: dimensions.s24 },
  grip: {
    width: dimensions.s36,
    height: dimensions.s4,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.grey400,
  },
})
