import { useRef, useState } from 'react'

import { useBackPress } from '@/core/hooks'
import { screenKeyboard } from '@/platform/keyboard'
import { useLatestCallback } from '@/platform/useEffectEvent'

import { usePreparedPanel } from './lateSheetPanel'
import type { SheetPanelHandle } from './SheetPanel'

interface SheetSettings {
  /** Nobody has asked for it: it takes no press until it has been up for a moment. */
  isUninvited?: boolean
  /** What the device's back button does, where it doesn't simply close the sheet. */
  onBack?: () => void
  onClosed: () => void
}

/**
 * Whether a sheet is up, from the moment it is asked for until it has left the screen. However it goes, `onClosed`
 * hears of it once.
 */
export function useSheet({ isUninvited = false, onBack, onClosed }: SheetSettings) {
  usePreparedPanel()
  const panel = useRef<SheetPanelHandle>(null)
  const isUp = useRef(false)
  const isSeen = useRef(false)
  const [isPresented, setIsPresented] = useState(false)

  // A sheet on its way down would still hold the handler of an earlier render.
  const handleClosed = useLatestCallback(() => {
    if (!isUp.current) return
    isUp.current = false
    isSeen.current = false
    setIsPresented(false)
    onClosed()
  })
  const handleSeen = () => {
    isSeen.current = true
  }

  /** A panel that is still being loaded has nothing to slide down. */
  const dismiss = () => (panel.current ? panel.current.close() : handleClosed())

  // It keeps every press from its first moment to its last, or that would leave the screen below.
  useBackPress(isPresented, () => {
    if (isSeen.current || !isUninvited) (onBack ?? dismiss)()
  })

  return {
    isPresented,
    present() {
      screenKeyboard.makeRoom()
      isUp.current = true
      setIsPresented(true)
      panel.current?.open()
    },
    dismiss,
    /** For the `SheetPanel` that draws it. */
    panelProps: { ref: panel, onClosed: handleClosed, onSeen: isUninvited ? handleSeen : undefined },
  }
}
