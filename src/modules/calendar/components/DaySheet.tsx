import { useLocalSearchParams } from 'expo-router'
import { DateTime } from 'luxon'
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useLeavePage } from '@/core/navigation'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import {
  BottomSheetComponent,
  type BottomSheetComponentProps,
  type BottomSheetHandle,
} from '@/orlim/organisms/BottomSheet'

interface DaySheetProps extends Pick<BottomSheetComponentProps, 'initialyExpanded'> {
  ref?: Ref<Pick<BottomSheetHandle, 'close'>>
  getTitle: (day: DateTime) => string
  renderContent: (day: DateTime) => ReactElement
  /** The sheet and its page have gone. */
  onLeft?: () => void
}

/** The sheet of an address that is about one day. An address that names none is left at once. */
export function DaySheet({ ref, getTitle, renderContent, onLeft, ...sheetProps }: DaySheetProps) {
  const { date = '' } = useLocalSearchParams<{ date?: string }>()
  const [day] = useState(() => DateTime.fromISO(date))
  const sheet = useRef<BottomSheetHandle>(null)
  useImperativeHandle(ref, () => ({ close: () => sheet.current?.close() }))

  // However the sheet closes, this is the one place that leaves its page.
  const leavePage = useLeavePage()
  const handleClosed = () => {
    if (leavePage()) onLeft?.()
  }
  const [openOrLeave] = useState(() => () => (day.isValid ? sheet.current?.open() : handleClosed()))
  useEffect(() => void openOrLeave(), [openOrLeave])

  return (
    <BottomSheetComponent {...sheetProps} ref={sheet} flatList closeCallback={handleClosed}>
      <View style={styles.filling}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" style={styles.title}>
          {getTitle(day)}
        </TextComponent>
        {renderContent(day)}
      </View>
    </BottomSheetComponent>
  )
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  title: { paddingHorizontal: spacing.md, paddingTop: spacing['3xs'], paddingBottom: spacing.xs },
})
