/*
 * Centres a form in the room above the keyboard and decides whether it may scroll. The height of
 * the outer view and that of the content are both kept in state, so that a change of either, such
 * as a larger text, decides anew.
 */
import { type PropsWithChildren, useRef, useState } from 'react'
import { type ScrollView, StyleSheet } from 'react-native'

import { useKeyboardShown } from '@/core/hooks'
import { AboveKeyboard } from '@/orlim/atoms/AboveKeyboard'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { KeyboardAwareScrollView } from '@/orlim/templates/screen/KeyboardAwareScrollView'

const LARGEST_COLUMN = 440

/** Holds still, centred, until the keyboard or large texts leave too little room for what is in it. */
export function FormScrollArea({ children }: PropsWithChildren) {
  const scrollView = useRef<ScrollView>(null)
  const { keyboardShown } = useKeyboardShown({ behavior: 'did' })
  // Room is rounded up and need down, so that fractions don't turn scrolling on: 600.4 of room and
  // 600.6 of content become 601 and 600, and the form holds still.
  const [room, setRoom] = useState(0)
  const [needed, setNeeded] = useState(0)
  return (
    <AboveKeyboard onLayout={({ nativeEvent }) => setRoom(Math.ceil(nativeEvent.layout.height))}>
      <KeyboardAwareScrollView
        ref={scrollView}
        inputMargin={dimensions.s32}
        scrollEnabled={keyboardShown || needed > room}
        onContentSizeChange={(_width, height) => setNeeded(Math.floor(height))}
        contentContainerStyle={styles.content}
      >
        {children}
      </KeyboardAwareScrollView>
    </AboveKeyboard>
  )
}

/**
 * Without `flexGrow` the content would be as high as the form itself, and `justifyContent` would
 * have nothing to centre it in.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: LARGEST_COLUMN,
    padding: dimensions.s24,
  },
})
