/*
 * Draws the inbox cards of documents that wait for a signature or to be filled in. Both pass the
 * request to the shared Request frame and add a button if it has a remoteUrl. The button leads to
 * the signing page inside the app, with the inbox given as its origin, or, for signatures without
 * the esignature feature, to the address itself.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { hasFeature } from '@/data/rights'
import { CallbackOrigin } from '@/modules/documents'
import { SuggestionBox } from '@/orlim/molecules/SuggestionBox'
import { linking } from '@/platform/linking'

import { QuickActionButton } from './QuickActionButton'
import { Request, type RequestCardProps } from './Request'

/** Shows the page on which a document is signed or filled in. Afterwards it leads back here. */
function useDocumentPage() {
  const { navigate } = useStackNavigation()
  return (remoteUrl: string) =>
    navigate(ROUTES.esignatureSignDocument, { remoteUrl, callBackOrigin: CallbackOrigin.INBOX })
}

export function PendingSignatureRequest({ request }: RequestCardProps) {
  const { t } = useTranslation()
  const openPage = useDocumentPage()
  const { remoteUrl } = request
  // Without the feature the address goes to linking.open instead of the app's own navigation; void
  // shows that nothing here waits for the result.
  const sign = (url: string) => (hasFeature('esignature') ? openPage(url) : void linking.open(url))
  return (
    <Request
      request={request}
      buttons={
        remoteUrl && (
          <QuickActionButton request={request} onClick={() => sign(remoteUrl)}>
            {t('screens.inbox.requests.pending_signature.button')}
          </QuickActionButton>
        )
      }
    />
  )
}

export function PendingToFillRequest({ request }: RequestCardProps) {
  const { t } = useTranslation()
  const openPage = useDocumentPage()
  // Null leaves the card without a button, while the suggestion below is shown either way.
  const { remoteUrl } = request
  return (
    <Request
      request={request}
      buttons={
        remoteUrl && (
          <QuickActionButton request={request} onClick={() => openPage(remoteUrl)}>
            {t('screens.inbox.requests.pending_to_fill.button')}
          </QuickActionButton>
        )
      }
    >
      <SuggestionBox
        icon="desktop"
        title={t('screens.tasks.types.send_document.suggestion_title')}
        description={t('screens.tasks.types.send_document.suggestion_message')}
      />
    </Request>
  )
}
