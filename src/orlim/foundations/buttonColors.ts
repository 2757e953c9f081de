import { roles } from './roles'

export type ButtonVariant = 'solid' | 'ghost' | 'positive' | 'negative' | 'dashed' | 'transparent'

/** Resting colours, and those while a finger is on the button. An absent container or border draws none. */
export interface ButtonColors {
  container?: string
  containerFeedback?: string
  text?: string
  textFeedback?: string
  icon?: string
  iconFeedback?: string
  border?: string
  borderFeedback?: string
}

/**
 * Buttons on light surfaces. Teal and pink are too light to carry or to be small text, so approving and
 * rejecting speak through border, icon and tint, and the words stay dark.
 */
export const buttonColors: Record<ButtonVariant, ButtonColors> = {
  solid: {
    container: roles.primary,
    containerFeedback: roles.primary,
    text: roles.onPrimary,
    icon: roles.onPrimary,
  },
  ghost: {
    container: roles.primaryContainer,
    containerFeedback: roles.inversePressed,
    text: roles.onPrimaryContainer,
    icon: roles.onPrimaryContainer,
  },
  positive: {
    container: roles.tertiaryContainer,
    containerFeedback: roles.tertiary,
    text: roles.onSurface,
    icon: roles.onTertiaryContainer,
    iconFeedback: roles.onSurface,
    border: roles.tertiary,
  },
  negative: {
    container: roles.secondaryContainer,
    containerFeedback: roles.secondary,
    text: roles.onSurface,
    icon: roles.onSecondaryContainer,
    iconFeedback: roles.onSurface,
    border: roles.secondary,
  },
  dashed: {
    containerFeedback: roles.primaryContainer,
    text: roles.onSurface,
    icon: roles.icons,
    border: roles.icons,
  },
  transparent: {
    containerFeedback: roles.primaryContainer,
    text: roles.onSurface,
    icon: roles.onSurface,
  },
}

/** The same six on dark surfaces. */
export const darkButtonColors: Record<ButtonVariant, ButtonColors> = {
  solid: {
    container: roles.inversePrimary,
    containerFeedback: roles.inversePressed,
    text: roles.onInversePrimary,
    textFeedback: roles.onInversePressed,
    icon: roles.onInversePrimary,
  },
  ghost: {
    container: roles.inversePrimaryContainer,
    containerFeedback: roles.lightOverlay,
    text: roles.onPrimary,
    icon: roles.onPrimary,
  },
  positive: {
    container: roles.tertiaryContainer,
    containerFeedback: roles.tertiary,
    text: roles.onPrimary,
    textFeedback: roles.onInversePressed,
    icon: roles.tertiary,
    iconFeedback: roles.onInversePressed,
    border: roles.tertiary,
  },
  negative: {
    container: roles.secondaryContainer,
    containerFeedback: roles.secondary,
    text: roles.onPrimary,
    textFeedback: roles.onInversePressed,
    icon: roles.secondary,
    iconFeedback: roles.onInversePressed,
    border: roles.secondary,
  },
  dashed: {
    containerFeedback: roles.lightOverlay,
    text: roles.onPrimary,
    icon: roles.onPrimary,
    border: roles.inversePressed,
  },
  transparent: {
    containerFeedback: roles.lightOverlay,
    text: roles.onPrimary,
    icon: roles.onPrimary,
  },
}
