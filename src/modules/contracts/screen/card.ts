import type { IconFontProps } from '@/orlim/icons/IconFont'

/** One thing that was agreed. */
export interface ItemProps {
  /** A heading above the item. */
  section?: string
  label: string
  value?: string
  /** Stands there in grey when there is no value. */
  defaultValue?: string
  /** Somebody formatted the value in the web application. */
  hasHTML?: boolean
  /** Monday is 0. */
  weekdays?: readonly number[]
  help?: string
  visible?: boolean
}

export interface InfoCardProps {
  title: string
  icon: IconFontProps['name']
  items: readonly ItemProps[]
  visible?: boolean
}

const hasText = ({ value, defaultValue }: ItemProps) => !!value || !!defaultValue

export const isItemShown = (item: ItemProps) => item.visible !== false && (hasText(item) || !!item.weekdays)

/** Weekdays alone are no reason for a card. */
export const isCardShown = ({ items, visible }: InfoCardProps) =>
  visible !== false && items.some(item => item.visible !== false && hasText(item))
