import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { useHasComeUp } from './useHasComeUp'

/**
 * The content of a sheet whose buttons do something at once: out of reach until the sheet has come up, or a finger that
 * was meant for what it covers would press them.
 */
export function OnceUp({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const hasComeUp = useHasComeUp()
  return (
    // The outer one takes what the inner one lets by: behind the sheet, a tap would close it.
    <View style={styles.filling}>
      <View style={[styles.filling, style]} pointerEvents={hasComeUp ? 'auto' : 'none'}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 } })
