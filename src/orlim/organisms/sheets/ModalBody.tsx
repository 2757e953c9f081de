/*
 * Fills the space below a modal's header with scrolling content, an optional layer over it and an
 * optional footer that stays put. Scroll events pass through to the caller.
 */
import type { ComponentType, PropsWithChildren, ReactNode } from 'react'
import { type ScrollViewProps, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { SheetScrollView } from './SheetScrollView'

interface ModalBodyProps extends Pick<ScrollViewProps, 'onScroll' | 'onLayout' | 'onContentSizeChange'> {
  backgroundColor: string
  /**
   * A ready element, whereas Footer is a component that is rendered here.
   */
  Overlay?: ReactNode
  Footer?: ComponentType
}

/** Scrolls between the modal's header and its footer, if it has one. */
export function ModalBody({
  backgroundColor,
  Overlay,
  Footer,
  children,
  ...scrollProps
}: PropsWithChildren<ModalBodyProps>) {
  // The inset is applied once, at whatever comes last. An inset of 34 goes below the footer if
  // there is one, and otherwise below the scrolled content.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.filling, { backgroundColor }]}>
      <View style={styles.filling}>
        <SheetScrollView
          {...scrollProps}
          bounces={false}
          persistentScrollbar
          contentContainerStyle={{ flexGrow: 1, paddingBottom: Footer ? 0 : bottom }}
        >
          {children}
        </SheetScrollView>
        {Overlay && (
          <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {Overlay}
          </View>
        )}
      </View>
      {Footer && (
        <View style={{ paddingBottom: bottom }}>
          <Footer />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
