import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { readFrontendAddress } from '@/core/config'
import { useBackPress } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Loader } from '@/orlim/atoms/Loader'
import { useSheetStack } from '@/orlim/organisms/sheets/SheetHost'
import { showAlert } from '@/platform/alert'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { WebView, type WebViewHandle } from '@/platform/webView'

/** A page brings much more than an answer of the platform does. */
const PATIENCE = 60_000

export interface PageProps {
  address: string
  /** A new number leads back to the address, wherever somebody has gone from there. */
  visit?: number
  /** What a screen reader calls the page. */
  title: string
  /** The page is finished with when it has led to exactly this path. */
  closePath?: string
  onClosePathReached?: () => void
  onFail: () => void
}

export function Page({ address, visit, title, closePath, onClosePathReached, onFail }: PageProps) {
  const { t } = useTranslation()
  const view = useRef<WebViewHandle>(null)
  const [isShown, setIsShown] = useState(false)
  const [first] = useState({ address, visit })
  const latest = useRef(first)

  // The page itself knows whether it stands there already: then it stays, with all that was written in it.
  useEffect(() => {
    if (latest.current.address === address && latest.current.visit === visit) return
    latest.current = { address, visit }
    const text = JSON.stringify(address)
    view.current?.run(`if (location.href.split('#')[0] !== ${text}) location.assign(${text})`)
  }, [address, visit])

  // Tabs stay open behind others, whose back button this must not take.
  const sheets = useSheetStack()
  useBackPress(useIsFocused(), () => (isShown && !sheets.isAnyOpen() ? view.current?.goBack() : false))

  const giveUp = useEffectEvent(onFail)
  useEffect(() => {
    if (isShown) return
    const timer = setTimeout(() => giveUp(), PATIENCE)
    return () => clearTimeout(timer)
  }, [isShown])

  const handleLoad = (loaded: string) => {
    setIsShown(true)
    if (closePath && readFrontendAddress(loaded)?.path === closePath) onClosePathReached?.()
  }
  const handleMessage = (text: string) => {
    if (text === 'leaving_mobile_ready')
      showAlert(t('webviews.leaving_mobile_ready.title'), t('webviews.leaving_mobile_ready.message'))
  }

  return (
    <>
      <WebView
        ref={view}
        uri={first.address}
        title={title}
        onLoad={handleLoad}
        onFail={onFail}
        onMessage={handleMessage}
      />
      {!isShown && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Loader />
        </View>
      )}
    </>
  )
}
