/*
 * Catches what is thrown while the screens below it are drawn, and puts an error screen in their
 * place. React first takes the new state from getDerivedStateFromError, so the next render leaves
 * the children out, and then calls componentDidCatch, which sends the report. The button on the
 * error screen clears the flag, so that the children are drawn again, and then asks for a refresh
 * of the app.
 */
import { Component, type PropsWithChildren, useState } from 'react'

import { refreshApp } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { crashReports } from '@/platform/crashReports'

import { ErrorScreenLayout } from './ErrorScreenLayout'

interface ErrorBoundaryState {
  hasError: boolean
  error: string
}

/**
 * JavaScript can throw any value: a thrown 'x' becomes an Error with the message 'x', while a real
 * Error keeps its own stack.
 */
const toError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

/** Shows an error screen in place of screens that could not be drawn. */
export class ErrorBoundary extends Component<PropsWithChildren, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { hasError: false, error: '' }

  static getDerivedStateFromError(thrown: unknown): ErrorBoundaryState {
    return { hasError: true, error: String(thrown) }
  }

  override componentDidCatch(thrown: unknown) {
    crashReports.captureException(toError(thrown), { tags: {}, extra: {} })
  }

  /**
   * An arrow property, so that `this` still holds when it is passed on as a prop.
   */
  onTriedAgain = () => this.setState({ hasError: false })

  override render() {
    const { hasError, error } = this.state
    return hasError ? <ErrorScreen error={error} onTriedAgain={this.onTriedAgain} /> : this.props.children
  }
}

function ErrorScreen({ error, onTriedAgain }: { error: string; onTriedAgain: () => void }) {
  const { t } = useTranslation()
  const [showDetails, setShowDetails] = useState(false)
  return (
    <ErrorScreenLayout
      title={t('screens.error.something_went_wrong')}
      description={t('screens.error.we_are_looking_into_it')}
      helperText={t('screens.error.please_try_again')}
      actionLabel={t('screens.error.try_again')}
      error={error}
      showDetails={showDetails}
      toogleShowDetails={() => setShowDetails(!showDetails)}
      primaryAction={() => {
        onTriedAgain()
        void refreshApp()
      }}
    />
  )
}
