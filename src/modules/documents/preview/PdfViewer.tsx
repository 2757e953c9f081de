import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { hasFeature } from '@/data/rights'
import { Banner } from '@/orlim/atoms/Banner'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { columnStyle, spacing } from '@/orlim/foundations/tokens'
import { PdfPages } from '@/orlim/organisms/filePreview/PdfPages'

import { CallbackOrigin } from '../records/callbackOrigin'
import { type DocumentsLogModel, isSignedCopyMissing } from '../records/documentLogs'
import { type EsignatureModel, EsignatureStatus } from '../records/esignatures'

interface PdfViewerProps {
  uri: string
  documentId?: number
  /** The signature that the person who looks at it is asked for. */
  esignature?: EsignatureModel
  /** While the document waits to be filled in. */
  urlToFill?: string | null
  /** Without them, nothing is known of a signed copy. */
  documentLogs?: readonly DocumentsLogModel[]
  /** Signing and filling in lead back here, instead of to all documents. */
  goBackOnSubmit?: boolean
}

/** A PDF, and what it asks of the person: a signature, or to be filled in. */
export function PdfViewer({
  uri,
  documentId,
  esignature,
  urlToFill,
  documentLogs,
  goBackOnSubmit = false,
}: PdfViewerProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const hasEsignature = hasFeature('esignature')
  const canSign =
    hasEsignature && !urlToFill && esignature?.status === EsignatureStatus.CREATED && !!esignature.remoteUrl

  const openPage = (remoteUrl: string) =>
    navigation.navigate(ROUTES.esignatureSignDocument, {
      remoteUrl,
      callBackOrigin: goBackOnSubmit ? CallbackOrigin.GO_BACK : CallbackOrigin.FOLDER,
      documentId,
    })
  const handleSign = () => {
    if (esignature && !esignature.signed) openPage(esignature.remoteUrl)
  }

  return (
    <View style={styles.container}>
      <PdfPages uri={uri} />
      {canSign && (
        <View style={styles.below}>
          <Button title={t('screens.documents.sign_document')} onPress={handleSign} />
        </View>
      )}
      {!!urlToFill && (
        <View style={styles.below}>
          <Button title={t('screens.documents.fill_document')} onPress={() => openPage(urlToFill)} />
        </View>
      )}
      {hasEsignature && documentLogs && isSignedCopyMissing(esignature, documentLogs) && (
        <View style={styles.below}>
          <Banner>
            <TextComponent color="grey1000">
              {t('screens.esignatures.processing_signature_alert')}
            </TextComponent>
          </Banner>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  below: { ...columnStyle, padding: spacing.md },
})
