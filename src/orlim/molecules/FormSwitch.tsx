import { StyleSheet, Switch, type SwitchProps, View } from 'react-native'

import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import { Row, type RowProps } from './Row'

export type FormSwitchProps = Pick<RowProps, 'label' | 'readonly' | 'errors'> &
  Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled' | 'trackColor' | 'testID'>

export const FormSwitch = ({
  label,
  readonly = false,
  errors,
  disabled,
  ...switchProps
}: FormSwitchProps) => (
  <Row hasSmallEnd label={label} errors={errors}>
    <View style={[styles.end, (readonly || disabled) && styles.dead]}>
      <Switch
        accessibilityLabel={label}
        thumbColor={colors.white}
        // The browser's switch has a colour of its own for the thumb while it is on.
        {...{ activeThumbColor: colors.white }}
        trackColor={{ true: colors.viridian1000, false: colors.grey600 }}
        {...switchProps}
        disabled={readonly || disabled}
      />
    </View>
  </Row>
)

const styles = StyleSheet.create({
  end: { paddingRight: dimensions.s16 },
  // Colours of one's own take away the look that the system gives a dead switch.
  dead: { opacity: 0.5 },
})
