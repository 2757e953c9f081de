/*
 * Starts the app: sets up its services as the module loads, begins to load data, and mounts the
 * providers and the navigation once that has ended. The first import stands above the others
 * because modules are evaluated in order, so its effects come before theirs. Until the data is
 * there, only a loader is drawn, outside all providers.
 */
import './loadedFirst'

import { type PropsWithChildren, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'

import { LoggedInProvider, watchSession, useLoggedIn } from '@/session'
import { initializeSentry } from '@/session/identities'
import { useUpdateLogs } from '@/core/updates'
import { GraphQLProvider } from '@/data/graphql'
import { Loader } from '@/orlim/atoms/Loader'
import { CatalogueProvider } from '@/orlim/catalogue/CatalogueProvider'
import { AlertHost } from '@/orlim/organisms/AlertHost'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'
import { crashReports } from '@/platform/crashReports'
import { fonts } from '@/platform/fonts'
import { keepLeftToRight } from '@/platform/layoutDirection'
import { orientation } from '@/platform/orientation'
import { splashScreen } from '@/platform/splashScreen'

import { askFirstQuestions } from '../start/firstQuestions'
import { DemoBanner } from '../demo/DemoBanner'
import { AnimatedSplash } from './AnimatedSplash'
import { ErrorBoundary } from './ErrorBoundary'
import { FullLoadingOverlay } from './FullLoadingOverlay'
import { loadData } from './loadData'
import { NoticeProvider } from './Notice'
import { RootStack } from './RootStack'

// These calls run once, before anything renders. The splash must be held here, as an effect would
// come only after the first drawing.
initializeSentry()
watchSession()
keepLeftToRight()
splashScreen.keep()
fonts.register()

/** Begins before the first screen is drawn: until it is there, the answers may have come. */
const whenLoaded = loadData().then(askFirstQuestions)

/**
 * A component of its own, because the login state can be read only beneath its provider.
 */
const Toasts = ({ children }: PropsWithChildren) => (
  <ToastProvider audience={useLoggedIn().isLoggedIn}>{children}</ToastProvider>
)

/** Everything that screens stand in. The order counts: what comes first can take away all that follows. */
const Providers = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider>
    <NoticeProvider>
      <CatalogueProvider>
        <LoggedInProvider>
          <Toasts>
            <ErrorBoundary>
              <GraphQLProvider>
                <AnimatedSplash>
                  <ModalProvider>{children}</ModalProvider>
                  <FullLoadingOverlay />
                </AnimatedSplash>
              </GraphQLProvider>
            </ErrorBoundary>
          </Toasts>
        </LoggedInProvider>
      </CatalogueProvider>
    </NoticeProvider>
    <AlertHost />
  </SafeAreaProvider>
)

/**
 * The loader can't use toasts, modals or the login state, since it stands in for the providers and
 * not inside them.
 */
function App() {
  const [isLoading, setIsLoading] = useState(true)
  useUpdateLogs()
  useEffect(() => {
    // The promise belongs to the module, so mounting again doesn't load again. Failure ends the
    // loading as well, or the loader would stay for good.
    void whenLoaded.finally(() => setIsLoading(false))
    void orientation.lockToPortrait()
  }, [])

  return (
    <View style={styles.root}>
      {isLoading ? (
        <Loader />
      ) : (
        <Providers>
          <DemoBanner />
          <RootStack />
        </Providers>
      )}
    </View>
  )
}

/**
 * Wrapped at the export, outside the app's own error boundary, which is mounted only with the
 * providers.
 */
export default crashReports.wrap(App)

const styles = StyleSheet.create({ root: { flex: 1 } })
