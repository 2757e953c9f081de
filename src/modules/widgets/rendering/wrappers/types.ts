import type { ComponentType, PropsWithChildren } from 'react'

import type { WidgetWeight } from '../../descriptors'

interface WidgetWrapperProps {
  widgetIdentifier: string
  title?: () => string
  weight?: WidgetWeight
  trackVisibility?: boolean
  loading?: boolean
  larger?: boolean
  onPress?: () => void
  holdsButtons?: boolean
}

/** The frame that a list puts around each of its widgets. */
export type WrapperProps = PropsWithChildren<WidgetWrapperProps>
export type Wrapper = ComponentType<WrapperProps>
