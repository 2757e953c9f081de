import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useFollowedLink } from '@/core/navigation'
import { useScreenHeight } from '@/platform/screenSize'

import { getMaxSheetHeight, getSheetHeights, type SheetHeightProps } from './sheets/sheetHeights'
import { SheetPanel } from './sheets/lateSheetPanel'
import { InSheetHost } from './sheets/SheetHost'
import type { SheetPanelProps } from './sheets/SheetPanel'
import { useSheet } from './sheets/useSheet'

export interface BottomSheetHandle {
  open: () => void
  close: () => void
}

type PanelSettings = Omit<
  SheetPanelProps,
  'ref' | 'children' | 'content' | 'onClosed' | 'onSeen' | 'index' | 'snapPoints' | 'enableDynamicSizing'
>

export interface BottomSheetComponentProps extends SheetHeightProps, PanelSettings {
  ref?: Ref<BottomSheetHandle>
  children?: ReactNode
  /** Opens at its highest height instead of its lowest. */
  initialyExpanded?: boolean
  /** The sheet has closed, by whatever means: by people, or only to make way for what a link shows. */
  closeCallback?: (hasMadeWay: boolean) => void
  openCallback?: () => void
  /** Nobody has asked for it: it takes no press until it has been up for a moment. */
  isUninvited?: boolean
  /** The children are a list, or fill the sheet by themselves. Lists come from `useSheetParts`. */
  flatList?: boolean
  scrollable?: boolean
}

/**
 * A panel that slides up over the whole app. It is mounted closed and opened through its handle; its content lives
 * as long as it is open.
 */
export function BottomSheetComponent({
  ref,
  children,
  fitContent = false,
  cantExpand = false,
  fixed = false,
  high = false,
  initialyExpanded = false,
  closeCallback,
  openCallback,
  isUninvited,
  keyboardBehavior = 'interactive',
  flatList = false,
  scrollable = false,
  ...panelSettings
}: BottomSheetComponentProps) {
  const makesWay = useRef(false)
  const { isPresented, present, dismiss, panelProps } = useSheet({
    isUninvited,
    onClosed: () => closeCallback?.(makesWay.current),
  })
  useFollowedLink(() => {
    makesWay.current = true
    dismiss()
  })
  const { top } = useSafeAreaInsets()
  const maxHeight = getMaxSheetHeight(useScreenHeight(), top)
  const heights = useMemo(
    () => getSheetHeights({ fitContent, cantExpand, fixed, high }, maxHeight),
    [fitContent, cantExpand, fixed, high, maxHeight],
  )
  const heightCount = heights.snapPoints.length + (heights.enableDynamicSizing ? 1 : 0)

  useImperativeHandle(ref, () => ({
    open() {
      makesWay.current = false
      present()
      openCallback?.()
    },
    close: dismiss,
  }))

  if (!isPresented) return null
  return (
    <InSheetHost>
      <SheetPanel
        {...panelSettings}
        {...heights}
        {...panelProps}
        index={initialyExpanded ? heightCount - 1 : 0}
        topInset={top} // as high as the keyboard may lift it
        keyboardBehavior={keyboardBehavior}
        content={{ isBare: flatList, scrollable, isMeasured: fitContent }}
      >
        {children}
      </SheetPanel>
    </InSheetHost>
  )
}
