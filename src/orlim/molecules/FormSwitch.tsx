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
}: FormSwitchProps) => {
  const { value, onValueChange } = switchProps
  const isDead = readonly || !!disabled
  return (
    // A press anywhere in the row is one on the switch, which is small.
    <Row
      hasSmallEnd
      isField
      label={label}
      errors={errors}
      onPress={isDead ? undefined : () => void onValueChange?.(!value)}
    >
      <View onStartShouldSetResponder={() => true} style={[styles.end, isDead && styles.dead]}>
        <Switch
          accessibilityLabel={label}
          thumbColor={colors.white}
          // The browser's switch has a colour of its own for the thumb while it is on.
          {...{ activeThumbColor: colors.white }}
          trackColor={{ true: colors.viridian1000, false: colors.grey600 }}
          {...switchProps}
          disabled={isDead}
        />
      </View>
    </Row>
  )
}

const styles = StyleSheet.create({
  end: { marginRight: dimensions.s16 }, // the edge belongs to the row: here, a press would do nothing
  // Colours of one's own take away the look that the system gives a dead switch.
  dead: { opacity: 0.5 },
})
