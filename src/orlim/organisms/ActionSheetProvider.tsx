/*
 * Lets a screen ask for a choice of actions, which is shown in one sheet shared by all who ask.
 * The hook passes the choice through the context to the provider, which keeps it in state, mounts
 * the sheet with it and opens it from an effect. A press on an option only notes it and closes the
 * sheet; its action runs from the sheet's close callback. Refs hold the noted option and the
 * latest choice, as both are read outside of rendering.
 */
import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'

import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { BottomSheetComponent, type BottomSheetHandle } from './BottomSheet'
import { carryIntoSheets } from './sheets/carriedContexts'
import { usePreparedPanel } from './sheets/lateSheetPanel'

interface ActionSheetOption {
  label: string
  /** Runs once the sheet has gone, so that it can open whatever it likes. */
  onPress?: () => void
  isDestructive?: boolean
}

interface ActionSheet {
  title?: string
  message?: string
  options: readonly ActionSheetOption[]
  /** Somebody has closed the sheet without a choice, or by one that does nothing. */
  onCancel?: () => void
}

/**
 * The default throws when it is called, not when it is read, so a screen without the provider
 * still draws and fails once it asks for a sheet.
 */
const ActionSheetContext = carryIntoSheets(
  createContext<(actionSheet: ActionSheet) => () => void>(() => {
    throw new Error('An action sheet needs a ModalProvider around the screen that opens it')
  }),
)

/** Shows a choice of actions. Closing it without a choice runs none, and so does leaving the screen that asked. */
export function useActionSheet() {
  usePreparedPanel()
  const show = useContext(ActionSheetContext)
  // Closes what this caller has shown last, and does nothing before its first sheet.
  const close = useRef(() => {})
  useEffect(() => () => close.current(), [])
  return useCallback(
    (actionSheet: ActionSheet) => {
      close.current = show(actionSheet)
    },
    [show],
  )
}

export function ActionSheetProvider({ children }: PropsWithChildren) {
  const sheet = useRef<BottomSheetHandle>(null)
  const chosen = useRef<ActionSheetOption>(undefined)
  const [actionSheet, setActionSheet] = useState<ActionSheet>()
  const latest = useRef<ActionSheet>(undefined)
  // Made once and kept for the provider's life, so the context value stays the same when a choice
  // is shown and its readers are not drawn again for it.
  const [show] = useState(() => (next: ActionSheet) => {
    // React skips an update to the same object, and then the effect would not open the sheet. The
    // copy is also what the returned function recognises its own choice by.
    const shown = { ...next } // the same choice may be shown again
    // Without this, closing the new sheet unanswered would run the option chosen in the one
    // before.
    chosen.current = undefined
    latest.current = shown
    setActionSheet(shown)
    return () => {
      // When A is shown and then B, the function returned for A finds B here and leaves it open.
      if (latest.current !== shown) return
      // If the effect has yet to run, it finds no match any more and opens nothing.
      latest.current = undefined
      sheet.current?.close()
    }
  })
  useEffect(() => {
    if (actionSheet && actionSheet === latest.current) sheet.current?.open() // who asked may have gone already
  }, [actionSheet])

  return (
    <ActionSheetContext value={show}>
      {children}
      {/* Mounted with the app, it would fetch what draws sheets while the app still starts. */}
      {actionSheet && (
        <BottomSheetComponent
          ref={sheet}
          fitContent
          cantExpand
          closeCallback={() => (chosen.current?.onPress ?? actionSheet.onCancel)?.()}
        >
          {(actionSheet.title || actionSheet.message) && (
            <View style={styles.question}>
              {actionSheet.title && (
                <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
                  {actionSheet.title}
                </TextComponent>
              )}
              {actionSheet.message && <TextComponent color="grey800">{actionSheet.message}</TextComponent>}
            </View>
          )}
          {actionSheet.options.map((option, index) => (
            <View key={option.label}>
              {index > 0 && <Separator style={styles.separator} />}
              <Touchable
                style={styles.option}
                onPress={() => {
                  // Has to be noted before the sheet closes, as the close callback reads it. An
                  // option without `onPress` ends in `onCancel`.
                  chosen.current = option
                  sheet.current?.close()
                }}
              >
                <TextComponent
                  fontSize="16"
                  fontWeight="medium"
                  color={option.isDestructive ? 'radical1200' : 'grey1000'}
                >
                  {option.label}
                </TextComponent>
              </Touchable>
            </View>
          ))}
        </BottomSheetComponent>
      )}
    </ActionSheetContext>
  )
}

const styles = StyleSheet.create({
  question: {
    gap: dimensions.s4,
    paddingHorizontal: dimensions.s20,
    paddingTop: dimensions.s8,
    paddingBottom: dimensions.s12,
  },
  separator: { marginHorizontal: dimensions.s20 },
  option: {
    justifyContent: 'center',
    minHeight: dimensions.s56,
    paddingHorizontal: dimensions.s20,
    paddingVertical: dimensions.s12,
  },
})
