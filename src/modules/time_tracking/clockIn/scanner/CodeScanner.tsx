import { useRef } from 'react'

import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { TTErrorLogger } from '@/core/logging'
import { QrScanner } from '@/orlim/organisms/QrScanner'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { OnScanCode } from '../actions/cameraReducer'
import { readCode } from './readCode'

interface CodeScannerProps {
  onScanCode: OnScanCode
  onCancel: () => void
}

/** Reads the code of a clock-in point. Each opening hands back one code at most, however often the camera tells it. */
export function CodeScanner({ onScanCode, onCancel }: CodeScannerProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  const isDone = useRef(false)

  const handleRead = (text: string) => {
    if (isDone.current) return
    try {
      const code = readCode(text)
      // A strange code is somebody else's text: analytics learn that there was one, not what it said.
      if (code === undefined) return void log('QR Scan - Error', { exception: 'Code not valid' })
      isDone.current = true
      onScanCode({ qr_code: code })
    } catch (error) {
      showToast(t('screens.clock_in.error_scanning_code'), 'error')
      TTErrorLogger.trackError(error, { hint: 'Handling a scanned code' })
    }
  }

  return (
    <QrScanner
      title={t('screens.home.clock_in.qr_code.title')}
      description={t('screens.home.clock_in.qr_code.description')}
      onRead={handleRead}
      onClose={onCancel}
    />
  )
}
