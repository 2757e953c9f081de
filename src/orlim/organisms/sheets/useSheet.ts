import { useRef, useState } from 'react'

import { screenKeyboard } from '@/platform/keyboard'
import { useLatestCallback } from '@/platform/useEffectEvent'

import { usePreparedPanel } from './lateSheetPanel'
import type { SheetPanelHandle } from './SheetPanel'

/**
 * Whether a sheet is up, from the moment it is asked for until it has left the screen. However it goes, `onClosed`
 * hears of it once.
 */
export function useSheet(onClosed?: () => void) {
  usePreparedPanel()
  const panel = useRef<SheetPanelHandle>(null)
  const isUp = useRef(false)
  const [isPresented, setIsPresented] = useState(false)

  // A sheet on its way down would still hold the handler of an earlier render.
  const handleClosed = useLatestCallback(() => {
    if (!isUp.current) return
    isUp.current = false
    setIsPresented(false)
    onClosed?.()
  })

  return {
    panel,
    isPresented,
    handleClosed,
    present() {
      screenKeyboard.makeRoom()
      isUp.current = true
      setIsPresented(true)
      panel.current?.open()
    },
    /** A panel that is still being loaded has nothing to slide down. */
    dismiss: () => (panel.current ? panel.current.close() : handleClosed()),
  }
}
