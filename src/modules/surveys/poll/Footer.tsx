import { observer } from 'mobx-react-lite'
import { createContext, use } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { spacing } from '@/orlim/foundations/tokens'
import { carryIntoSheets } from '@/orlim/organisms/sheets/carriedContexts'
import { useShieldAfter } from '@/orlim/stores/secondTapStore'

import type { Poll } from './Poll'

interface FooterProps {
  poll: Poll
  isSending: boolean
  onSubmit: () => void
}

/** The sheet builds its footer by itself, and anew for every new function: so what changes comes this way. */
export const FooterContext = carryIntoSheets(createContext<FooterProps | null>(null))

export const Footer = observer(function Footer() {
  const { t } = useTranslation()
  const footer = use(FooterContext)
  useShieldAfter(footer?.poll.step.name) // the button that leads on sends the poll next
  if (!footer?.poll.step.buttonKey) return null
  const { poll, isSending, onSubmit } = footer
  const isMissing = poll.step.name === 'categorySelection' && poll.chosen.length === 0
  return (
    <View style={styles.footer}>
      <Button
        fullWidth
        isDark
        variant="ghost"
        title={t(footer.poll.step.buttonKey)}
        enabled={!isMissing}
        loading={isSending}
        onPress={() => (poll.isLastStep ? onSubmit() : poll.goOn())}
      />
    </View>
  )
})

const styles = StyleSheet.create({ footer: { padding: spacing.md } })
