import { router, useLocalSearchParams } from 'expo-router'
import { DateTime } from 'luxon'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

interface DaySheetProps {
  getTitle: (day: DateTime) => string
  renderList: (day: DateTime) => ReactElement
}

const leavePage = () => {
  if (router.canGoBack()) router.back()
}

/** The sheet of an address that is about one day. An address that names none is left at once. */
export function DaySheet({ getTitle, renderList }: DaySheetProps) {
  const { date = '' } = useLocalSearchParams<{ date?: string }>()
  const [day] = useState(() => DateTime.fromISO(date))
  const sheet = useRef<BottomSheetHandle>(null)
  useEffect(() => (day.isValid ? sheet.current?.open() : leavePage()), [day])

  return (
    <BottomSheetComponent ref={sheet} flatList closeCallback={leavePage}>
      <View style={styles.content}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" style={styles.title}>
          {getTitle(day)}
        </TextComponent>
        {renderList(day)}
      </View>
    </BottomSheetComponent>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  title: { paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
})
