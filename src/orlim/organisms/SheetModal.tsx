import { type ComponentType, type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react'
import type { ScrollViewProps } from 'react-native'

import { useFollowedLink } from '@/core/navigation'
import { borderRadius, type ColorName, colors, shadows } from '@/orlim/foundations/classicTheme'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useModal } from './ModalProvider'
import { SheetPanel } from './sheets/lateSheetPanel'
import { InSheetHost } from './sheets/SheetHost'
import { ModalBody } from './sheets/ModalBody'
import { ModalHeader, ModalHeaderContext } from './sheets/ModalHeader'
import { useSheet } from './sheets/useSheet'

const DEFAULT_HEIGHTS = ['85%']

interface ModalProps extends Pick<ScrollViewProps, 'onScroll' | 'onLayout' | 'onContentSizeChange'> {
  title?: string
  open: boolean
  /** Nobody has asked for it: it takes no press until it has been up for a moment. */
  isUninvited?: boolean
  /** Of the sheet with its header and body. */
  sheetBackgroundColor?: string
  textColor?: ColorName
  /** The header's buttons are made for a dark sheet, unless this is set. */
  isLight?: boolean
  hideCloseButton?: boolean
  enablePanDownToClose?: boolean
  snapPoints?: (number | string)[]
  hasBackArrow?: boolean
  onGoBack?: () => void
  /** Asks the caller to close. Without it the sheet closes by itself. */
  onClose?: () => void
  /** Drawn over the scrolling body. */
  Overlay?: ReactNode
  Footer?: ComponentType
  /** Square corners at the top. */
  noBorder?: boolean
}

/** A sheet with a header and a scrolling body, over the whole dimmed app. The caller says when it is open. */
export function Modal({
  title,
  open,
  isUninvited,
  sheetBackgroundColor = colors.white,
  textColor = 'grey1000',
  isLight = false,
  hideCloseButton = false,
  enablePanDownToClose = true,
  snapPoints = DEFAULT_HEIGHTS,
  hasBackArrow = false,
  onGoBack,
  onClose,
  noBorder = false,
  ...body
}: PropsWithChildren<ModalProps>) {
  const { setVisible } = useModal()
  // Whether the caller was asked to close: if it does, it isn't told of the same closing again.
  const hasAsked = useRef(false)

  const ask = () => {
    hasAsked.current = true
    onClose?.()
  }
  const { isPresented, present, dismiss, panelProps } = useSheet({
    isUninvited,
    onBack: onClose && ask,
    onClosed() {
      if (enablePanDownToClose && (open || !hasAsked.current)) onClose?.()
    },
  })

  const followCaller = useEffectEvent(() => {
    if (open) {
      hasAsked.current = false
      present()
      setVisible(true)
    } else if (isPresented) {
      dismiss()
      setVisible(false)
    }
  })
  useEffect(() => followCaller(), [open])

  // What can't be swiped away waits for an answer, and a link is none: the caller isn't told, and may ask again.
  useFollowedLink(() => {
    hasAsked.current = true
    dismiss()
    setVisible(false)
  })

  // However it goes, also with its screen, it leaves no dimming behind.
  useEffect(() => (isPresented ? () => setVisible(false) : undefined), [isPresented, setVisible])

  const handleClose = () => {
    setVisible(false)
    if (onClose) ask()
    else dismiss()
  }

  if (!isPresented) return null
  const corners = noBorder ? 0 : borderRadius.abs016
  return (
    <InSheetHost>
      <ModalHeaderContext
        value={{
          title,
          textColor,
          backgroundColor: sheetBackgroundColor,
          corners,
          isDark: !isLight,
          onGoBack: hasBackArrow ? onGoBack : undefined,
          onClose: hideCloseButton ? undefined : handleClose,
        }}
      >
        <SheetPanel
          {...panelProps}
          snapPoints={snapPoints}
          enableDynamicSizing={false}
          enablePanDownToClose={enablePanDownToClose}
          hasBackdrop={false}
          style={shadows.lg}
          backgroundStyle={{
            backgroundColor: sheetBackgroundColor,
            borderTopLeftRadius: corners,
            borderTopRightRadius: corners,
          }}
          handleComponent={ModalHeader}
          content={{ isBare: true }}
        >
          <ModalBody {...body} backgroundColor={sheetBackgroundColor} />
        </SheetPanel>
      </ModalHeaderContext>
    </InSheetHost>
  )
}
