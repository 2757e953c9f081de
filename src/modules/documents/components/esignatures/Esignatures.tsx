/*
 * Loads the signers of one document and lists them as cards, with banners below for signatures
 * that went wrong. Loading, failure and an empty list each end the render early, so the layout at
 * the end can count on at least one signer. The `refresh` that comes with the data serves as the
 * retry after a failure.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { DocumentModel } from '@/data/stores/documents'
import { Banner } from '@/orlim/atoms/Banner'
import { Link } from '@/orlim/atoms/Link'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { buildSettings } from '@/platform/buildSettings'

import { useGetEsignatureSignatures } from '../../records/esignatures'
import { EsignatureCard } from './EsignatureCard'

/** Who was asked to sign a document, and what came of it. Nothing where nobody was. */
export const Esignatures = observer(function Esignatures({ document }: { document: DocumentModel }) {
  const { t } = useTranslation()
  const { esignatures, loading, hasFailed, refresh } = useGetEsignatureSignatures(document.id)
  const helpCenter = buildSettings.HELP_CENTER_URL // not every build knows one
  // Without a help centre this stays falsy, and the banner then keeps its text but drops the link
  // and the space before it.
  const helpUrl = helpCenter && helpCenter + t('help_center_urls.esignature_request')

  if (loading) return <ListSkeleton start="avatar" hasSubtitle rows={1} />
  // Failure is tested before emptiness: a failed load without signers would otherwise look like a
  // document that nobody was asked to sign.
  if (hasFailed) return <LoadFailure isPart onRetry={refresh} />
  if (!esignatures?.length) return null
  // The banners have separate sources and can show together: one declined signer in the loaded
  // list is enough for the first, while the second asks the document itself.
  return (
    <View style={styles.section}>
      <ListCard
        header={t('screens.esignatures.esignatures_status')}
        items={esignatures}
        renderItem={({ item }) => <EsignatureCard esignature={item} />}
      />
      {esignatures.some(({ declined }) => declined) && (
        <Banner>
          <TextComponent>{t('screens.esignatures.declined_alert')}</TextComponent>
        </Banner>
      )}
      {document.isBouncedSignature && (
        <Banner bgColor="radical200">
          <TextComponent>
            {t('screens.esignatures.bounced_email_alert')}
            {helpUrl && ' '}
            {helpUrl && (
              <Link to={helpUrl} fontWeight="bold" color="grey800" underline>
                {t('screens.esignatures.more_info')}
              </Link>
            )}
          </TextComponent>
        </Banner>
      )}
    </View>
  )
})

/**
 * The gap only falls between children that are there, so an absent banner leaves no hole.
 */
const styles = StyleSheet.create({ section: { gap: dimensions.s16 } })
