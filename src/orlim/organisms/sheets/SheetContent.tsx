import { BottomSheetView } from '@gorhom/bottom-sheet'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'

import { SheetScrollView } from './SheetScrollView'

export interface SheetContentProps {
  /** The content fills the sheet by itself: a list, or a column with a scrolling part. It is not measured. */
  isBare?: boolean
  scrollable?: boolean
  /** The sheet takes its height from the content. */
  isMeasured?: boolean
}

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** Holds what a caller puts into a sheet, clear of the system bar below. */
export function SheetContent({
  isBare = false,
  scrollable = false,
  isMeasured = false,
  children,
}: PropsWithChildren<SheetContentProps>) {
  const { bottom } = useSafeAreaInsets()
  if (isBare) return children

  // The room below is given once: content that asks for it again hears of none.
  const content = <SafeAreaInsetsContext value={noInsets}>{children}</SafeAreaInsetsContext>
  if (scrollable) {
    return (
      <SheetScrollView
        bounces={false}
        // Content that grows to fill the sheet would say that it is as high as the screen.
        contentContainerStyle={{ flexGrow: isMeasured ? 0 : 1, paddingBottom: bottom }}
      >
        {content}
      </SheetScrollView>
    )
  }
  if (isMeasured) return <BottomSheetView style={{ paddingBottom: bottom }}>{content}</BottomSheetView>
  return <View style={[styles.filling, { paddingBottom: bottom }]}>{content}</View>
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
