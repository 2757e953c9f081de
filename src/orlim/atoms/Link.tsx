import { logger } from '@/core/logging'
import { linking } from '@/platform/linking'

import { TextComponent, type TextComponentProps } from './TextComponent'

interface LinkProps extends TextComponentProps {
  to: string
}

/** Text that opens an address outside the app. An own `onPress` takes the place of that. */
export function Link({ to, ...textProps }: LinkProps) {
  const open = async () => {
    const hasOpened = await linking.open(to)
    if (!hasOpened) logger.error('An error occurred')
  }
  return <TextComponent accessibilityRole="link" onPress={() => void open()} {...textProps} />
}
