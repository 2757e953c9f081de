import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

/** Where there is no card. */
export function EmptyList() {
  const { t } = useTranslation()
  return (
    <View style={styles.empty}>
      <TextComponent fontSize="16" fontWeight="semibold" color="grey600" textAlign="center">
        {t('screens.expenses_wallet.list.blank')}
      </TextComponent>
    </View>
  )
}

interface MissingCardProps {
  /** The platform has said nothing; otherwise it has said that there is no such card. */
  hasFailed: boolean
  onRetry: () => unknown
}

/** In place of a card that can't be shown. */
export const MissingCard = ({ hasFailed, onRetry }: MissingCardProps) =>
  hasFailed ? <LoadFailure icon="wallet" onRetry={onRetry} /> : <EmptyList />

const styles = StyleSheet.create({
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
