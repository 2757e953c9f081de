/*
 * Lays out one signer as a row, with the avatar on the left and the name, dated status, tag and
 * reason stacked beside it. The status goes two ways: as words into the dated line and as a
 * coloured tag below.
 */
import { StyleSheet, View } from 'react-native'

import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { type EsignatureModel, getEsignatureStatusText } from '../../records/esignatures'
import { Tag } from './Tag'

/** One signer: when they were asked or have answered, and why if they have declined. */
export function EsignatureCard({ esignature }: { esignature: EsignatureModel }) {
  const { t } = useTranslation()
  const { data, declined, registeredAt, signerAvatar, signerName, status } = esignature
  // The avatar is hidden from screen readers, as its label would repeat the name next to it, and
  // it takes no touches. Without `registeredAt` the dated line is left out, so no date is parsed
  // from nothing. `data` is quoted as the reason only for a signer who declined.
  return (
    <View style={styles.card}>
      <View aria-hidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        <Avatar size="s48" label={signerName} avatarUri={signerAvatar} />
      </View>
      <View style={styles.texts}>
        <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1}>
          {signerName}
        </TextComponent>
        {!!registeredAt && (
          <TextComponent color="grey800">
            {t('screens.esignatures.status_date', {
              status: getEsignatureStatusText(status),
              date: formatDateWithLocale(stringToDate(registeredAt, 'iso')),
            })}
          </TextComponent>
        )}
        <View style={styles.tag}>
          <Tag status={status} />
        </View>
        {declined && !!data && <TextComponent style={styles.reason}>{`"${data}"`}</TextComponent>}
      </View>
    </View>
  )
}

/**
 * `flex: 1` gives the texts the width that the avatar leaves, so a long name is cut to one line
 * there. The row around the tag keeps it as wide as its content.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: dimensions.s12, padding: dimensions.s16 },
  texts: { flex: 1 },
  tag: { flexDirection: 'row', marginTop: dimensions.s4 },
  reason: { marginTop: dimensions.s8 },
})
