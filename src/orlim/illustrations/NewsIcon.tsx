/*
 * Shows a news glyph that screen readers skip, as it has no press handler.
 */
import { baseColors } from '@/orlim/foundations/baseTheme'
import { Icon } from '@/orlim/icons/Icon'

export const NewsIcon = () => <Icon name="events-communications" size="lg" color={baseColors.radical1000} />
