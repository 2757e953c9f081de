import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { toFrontendAddress } from '@/core/config'
import { useRetryOnReturn } from '@/core/hooks'
import { AboveKeyboard } from '@/orlim/atoms/AboveKeyboard'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import { Page, type PageProps } from './Page'
import { useCompanySelection } from './useCompanySelection'

interface WebAppViewProps extends Omit<PageProps, 'address' | 'onFail'> {
  /** A path of the web front end, with its query if it has one. */
  path: string
  /** For a screen without a header: the way out when there is no page to go on with. */
  onLeave?: () => void
}

/** Some features live in the platform's web front end alone. This shows one of its pages, signed in as the app is. */
export const WebAppView = observer(function WebAppView({ path, onLeave, ...pageProps }: WebAppViewProps) {
  const { isReady, hasFailed, retry } = useCompanySelection()
  const address = toFrontendAddress(path)
  const opening = `${pageProps.visit} ${address}`
  const [failedOpening, setFailedOpening] = useState<string>()
  useRetryOnReturn(failedOpening !== undefined, () => setFailedOpening(undefined))

  const hasNoPage = !address || failedOpening === opening
  if (hasFailed || hasNoPage) {
    return (
      <View style={styles.filling}>
        {onLeave && (
          <View style={styles.back}>
            <Button
              variant="transparent"
              icon="chevron-left"
              accessibilityLabel={iconLabel('chevron-left')}
              onPress={onLeave}
            />
          </View>
        )}
        <LoadFailure onRetry={() => (hasFailed ? retry() : setFailedOpening(undefined))} />
      </View>
    )
  }
  if (!isReady) return <Loader />
  return (
    <AboveKeyboard>
      <Page {...pageProps} address={address} onFail={() => setFailedOpening(opening)} />
    </AboveKeyboard>
  )
})

const styles = StyleSheet.create({
  filling: { flex: 1 },
  back: { alignItems: 'flex-start', padding: dimensions.s8 },
})
