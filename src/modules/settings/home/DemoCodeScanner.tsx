/*
 * Scans a QR code that leads into a demo, in two stages. When the demo store enables the scanner,
 * the outer component asks for the camera and mounts the inner one only after a grant. The inner
 * one handles a single reading: it opens a demo link or explains that the code is a wrong one. The
 * ways out, closing, reading and declining, go through the store's disableScanner.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { PermissionStatus } from '@/core/permissions'
import { QrScanner } from '@/orlim/organisms/QrScanner'
import { showAlert } from '@/platform/alert'
import { cameraAccess } from '@/platform/camera'
import { linking } from '@/platform/linking'
import { demoStore } from '@/session/demo'

/**
 * Compares the beginning only, so whatever follows the demo address, such as parameters, is left
 * open.
 */
const isDemoLink = (text: string) => text.startsWith(linking.createAddress('demo-start'))

function Scanner() {
  const { t } = useTranslation()
  // A ref changes at once, without waiting for a render, so a second reading of the same code in
  // quick succession is already ignored. It isn't set back: a new attempt needs a newly mounted
  // scanner.
  const isRead = useRef(false)
  const { disableScanner } = demoStore()

  const handleBarCodeScanned = (text: string) => {
    if (isRead.current) return
    isRead.current = true
    if (isDemoLink(text)) {
      disableScanner()
      void linking.open(text) // its address is checked like that of any other link into a demo
    } else {
      // The scanner stays mounted behind the alert, but further readings are dropped until “OK”
      // closes it.
      showAlert(t('demo.scanner.bad_link.title'), t('demo.scanner.bad_link.description'), [
        { text: t('demo.common.ok'), onPress: disableScanner },
      ])
    }
  }
  return <QrScanner title={t('demo.scanner.title')} onRead={handleBarCodeScanned} onClose={disableScanner} />
}

/** Reads the code that leads into a demo, once the store has turned it on. */
export const DemoCodeScanner = observer(function DemoCodeScanner() {
  const { t } = useTranslation()
  const { scannerEnabled, disableScanner } = demoStore()
  const [isAllowed, setIsAllowed] = useState(false)

  const alertDeniedPermission = () =>
    showAlert(t('demo.scanner.permission.title'), t('demo.scanner.permission.description'), [
      { text: t('demo.common.ok'), onPress: disableScanner },
      {
        text: t('demo.scanner.permission.settings'),
        // Turns the scanner off before leaving for the system settings, so the person starts it
        // anew after changing the permission.
        onPress: () => {
          disableScanner()
          void linking.openSettings()
        },
      },
    ])

  // The permission may have gone since the last time.
  useAsyncData(
    async isLatest => {
      // Forgets the earlier grant before asking, so the camera view can't appear on the strength
      // of an old answer.
      setIsAllowed(false)
      if (!scannerEnabled) return
      // A request that fails counts as denied, so the person gets the alert instead of nothing.
      const permission = await cameraAccess.requestPermission().catch(() => PermissionStatus.DENIED)
      // The scanner may have been turned off while the system's question was open. An outdated
      // answer must then neither show the camera nor raise the alert.
      if (!isLatest()) return
      if (permission === PermissionStatus.GRANTED) setIsAllowed(true)
      else alertDeniedPermission()
    },
    [scannerEnabled],
  )
  // Both are needed: the store's wish alone would mount the camera before the permission is known.
  return scannerEnabled && isAllowed ? <Scanner /> : null
})
