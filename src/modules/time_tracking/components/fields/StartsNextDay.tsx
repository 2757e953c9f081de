import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { CheckBox } from '@/orlim/atoms/CheckBox'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

interface StartsNextDayProps {
  isChecked: boolean
  isReadOnly: boolean
  onChange: (startsNextDay: boolean) => void
}

/** What begins after midnight may count for the day before. */
export function StartsNextDay({ isReadOnly, ...props }: StartsNextDayProps) {
  const { t } = useTranslation()
  return (
    <CheckBox
      {...props}
      label={t('screens.clock_in.shift_form.form_content.starts_next_day_checkbox')}
      disabled={isReadOnly}
      textSize="16"
      style={styles.checkBox}
    />
  )
}

const styles = StyleSheet.create({
  // A row of its card, also while it can't be pressed.
  checkBox: { paddingHorizontal: dimensions.s16, borderBottomWidth: 0, backgroundColor: colors.white },
})
