import { type IObservableValue, observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'

const Line = observer(function Line({ isScrolled }: { isScrolled: IObservableValue<boolean> }) {
  return <View style={[styles.line, isScrolled.get() && styles.shown]} />
})

/**
 * A line above what scrolls, which shows while something has been scrolled out of sight there. Only the line is drawn anew
 * for that. For other `content`, it starts hidden again.
 */
export function useScrolledLine(content?: string) {
  const [isScrolled] = useState(() => observable.box(false))
  useEffect(() => () => runInAction(() => isScrolled.set(false)), [isScrolled, content])
  return {
    line: <Line isScrolled={isScrolled} />,
    markScrolled: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      runInAction(() => isScrolled.set(nativeEvent.contentOffset.y > 0)),
  }
}

const styles = StyleSheet.create({
  line: { zIndex: 1, height: 1, marginTop: -1 }, // over that of a calendar strip
  shown: { backgroundColor: baseColors.grey400 },
})
