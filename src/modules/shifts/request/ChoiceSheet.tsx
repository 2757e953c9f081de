import { type PropsWithChildren, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

interface ChoiceSheetProps {
  ref?: Ref<BottomSheetHandle>
  /** However it closes. */
  onClose: () => void
}

/** A tall sheet to choose people from. It is there as long as it is open, so that each opening starts afresh. */
export function ChoiceSheet({ ref, onClose, children }: PropsWithChildren<ChoiceSheetProps>) {
  const sheet = useRef<BottomSheetHandle>(null)
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: () => sheet.current?.close(),
  }))
  useEffect(() => sheet.current?.open(), [])
  return (
    <BottomSheetComponent ref={sheet} high flatList closeCallback={onClose}>
      {children}
    </BottomSheetComponent>
  )
}

interface ChoicesProps {
  buttonTitle: string
  isChosen: boolean
  onPressButton: () => void
}

/** What the sheet holds, a list at its end, and the button below that. */
export function Choices({ buttonTitle, isChosen, onPressButton, children }: PropsWithChildren<ChoicesProps>) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.content}>
      {children}
      <View style={[styles.button, { paddingBottom: bottom + dimensions.s16 }]}>
        <Button title={buttonTitle} enabled={isChosen} onPress={onPressButton} />
      </View>
    </View>
  )
}

/** The frame around the people to choose from. */
export const ChoiceList = ({ children }: PropsWithChildren) => <View style={styles.list}>{children}</View>

const styles = StyleSheet.create({
  list: {
    flex: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs012,
  },
  content: { flex: 1, gap: dimensions.s16, paddingHorizontal: dimensions.s16 },
  button: { paddingTop: dimensions.s8 },
})
