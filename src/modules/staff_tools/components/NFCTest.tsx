import { useEffect, useState } from 'react'

import { deviceConsole } from '@/core/logging'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { nfc } from '@/platform/nfc'

import { ToolButton } from './ToolButton'

/** Whether the phone reads cards, and what one says: the answer goes to the developer's console. */
export function NFCTest() {
  const [isSupported, setIsSupported] = useState<boolean>()
  const [isReading, setIsReading] = useState(false)

  useEffect(() => {
    nfc.isSupported().then(setIsSupported, (error: unknown) => {
      deviceConsole.error('Could not ask for NFC', String(error))
      setIsSupported(false)
    })
    return () => void nfc.stopReading()
  }, [])

  const handleRead = async () => {
    setIsReading(true)
    try {
      deviceConsole.warn('Tag found', await nfc.readTag())
    } catch (error) {
      deviceConsole.warn('Oops!', String(error))
    } finally {
      setIsReading(false)
      await nfc.stopReading()
    }
  }

  if (isSupported === undefined) return <TextComponent>Checking NFC...</TextComponent>
  if (!isSupported) return <TextComponent>NFC is not supported</TextComponent>
  return (
    <>
      <TextComponent>Your device supports NFC</TextComponent>
      <ToolButton title="Read NFC" loading={isReading} onPress={() => void handleRead()} />
    </>
  )
}
