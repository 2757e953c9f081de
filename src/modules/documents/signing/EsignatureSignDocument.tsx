import { useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useRetryOnReturn } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole, ErrorLogger } from '@/core/logging'
import { ROUTES, useScreenParams, useScreenTabs } from '@/core/navigation'
import { noteChange, shareSessionWithPages } from '@/data/http'
import { dropInboxRequests } from '@/data/stores/notifications'
import { Loader } from '@/orlim/atoms/Loader'
import { TAB_BAR_HEIGHT } from '@/orlim/foundations/tabBarHeight'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { linking } from '@/platform/linking'
import { WebView, type WebViewHandle } from '@/platform/webView'

import { markAsSigned } from '../records/esignatures'
import { filledIn } from '../records/filledIn'
import { createCustomTabs } from './createCustomTabs'
import { createMessageReader, errorHook, messageRelay } from './pageMessages'
import { useReturn } from './useReturn'

/** Pages of the platform ask who is there. */
function useSharedSession() {
  const [isShared, setIsShared] = useState(false)
  useEffect(() => {
    shareSessionWithPages()
      .catch(error => ErrorLogger.trackError(error, { type: 'Esignature' }))
      .finally(() => setIsShared(true)) // the page itself will say that it knows nobody
  }, [])
  return isShared
}

/** The page on which somebody signs a document or fills one in. It says when that is done. */
export default function EsignatureSignDocument() {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { remoteUrl, callBackOrigin, documentId } = useScreenParams(ROUTES.esignatureSignDocument)
  const [page, setPage] = useState<WebViewHandle | null>(null)
  const [read] = useState(createMessageReader)
  const isSessionShared = useSharedSession()
  const returnTo = useReturn()
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  const loadAnew = () => {
    setHasFailed(false)
    setAttempt(count => count + 1)
  }
  useRetryOnReturn(hasFailed, loadAnew)

  const tabs = useMemo(
    () =>
      createCustomTabs({
        onRefresh: () => (hasFailed ? loadAnew() : page?.run('location.reload();')),
        // In a browser: the page in which a document is filled in has an address that the app itself would answer.
        onExternalLink: () => void linking.openPage(remoteUrl),
      }),
    [page, hasFailed, remoteUrl],
  )
  useScreenTabs(tabs)

  const finish = () => {
    noteChange('/documents') // the page has made it, and not a request of the app
    dropInboxRequests(request => request.remoteUrl === remoteUrl)
    returnTo(callBackOrigin)
  }
  const handleMessage = (text: string) => {
    const message = read(text)
    if (!message) return
    switch (message.type) {
      case 'ready':
        return
      case 'signed':
        markAsSigned(Number(Object(message.data).signatureId))
        return finish()
      case 'quorvelleFilled':
        filledIn.emit(documentId)
        return finish()
      case 'error':
        return ErrorLogger.trackError(new Error(String(message.data)), { type: 'Esignature' })
      default:
        deviceConsole.log('unknown', message)
    }
  }

  return (
    <ScreenProvider title={t('screens.esignatures.sign_document.title')}>
      <Screen isWide withScroll={false} isWhite>
        <View style={{ flex: 1, paddingBottom: TAB_BAR_HEIGHT + bottom }}>
          {hasFailed ? (
            // The browser's own error would show the address, and with it the signer's key.
            <LoadFailure onRetry={loadAnew} />
          ) : isSessionShared ? (
            <WebView
              key={attempt}
              ref={setPage}
              uri={remoteUrl}
              title={t('screens.esignatures.sign_document.title')}
              scriptBefore={errorHook}
              scriptAfter={messageRelay}
              onMessage={handleMessage}
              onFail={() => setHasFailed(true)}
            />
          ) : (
            <Loader />
          )}
        </View>
      </Screen>
    </ScreenProvider>
  )
}
