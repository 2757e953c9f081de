import { Linking } from 'react-native'

import { logger } from '@/core/logging'

import { TextComponent, type TextComponentProps } from './TextComponent'

interface LinkProps extends TextComponentProps {
  to: string
}

/** Text that opens an address outside the app. An own `onPress` takes the place of that. */
export const Link = ({ to, ...textProps }: LinkProps) => (
  <TextComponent
    accessibilityRole="link"
    onPress={() => void Linking.openURL(to).catch(() => logger.error('An error occurred'))}
    {...textProps}
  />
)
