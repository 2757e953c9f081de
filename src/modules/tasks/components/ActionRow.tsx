import type { ReactElement } from 'react'

import { useTranslation } from '@/core/i18n'
import { RadioButtonIcon } from '@/orlim/atoms/RadioButtonIcon'
import { ListRow } from '@/orlim/molecules/ListRow'

interface ActionRowProps {
  label: string
  isChecked: boolean
  /** Says when it is due or was done. */
  tag?: ReactElement | null
  goTo?: () => void
}

/** Something to do, ticked off once it is done. */
export function ActionRow({ label, isChecked, tag, goTo }: ActionRowProps) {
  const { t } = useTranslation()
  return (
    <ListRow
      leading={<RadioButtonIcon isChecked={isChecked} checkIcon />}
      title={label}
      titleProps={{
        numberOfLines: 3,
        // Always one: Android never takes a name away again.
        accessibilityLabel: isChecked ? `${label}, ${t('screens.tasks.completed')}` : label,
        ...(isChecked && {
          color: 'grey600',
          style: { textDecorationLine: 'line-through' },
        }),
      }}
      below={tag}
      onPress={goTo}
    />
  )
}
