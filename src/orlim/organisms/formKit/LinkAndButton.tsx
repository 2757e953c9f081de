/*
 * Builds two kinds of row on `Row`: one shows a chosen value with a mark that leads on, the other
 * is a plain action coloured by its type. Neither keeps state; values and press handlers come in
 * as props and go on to `Row`.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { Row, type RowProps, rowValueStyle } from '@/orlim/molecules/Row'

interface LinkProps extends Pick<RowProps, 'label' | 'readonly' | 'errors' | 'onPress' | 'autofilled'> {
  /**
   * An empty string counts as no content: the text is left out, `autofilled` is held back and
   * `Row` is told that its end is small.
   */
  content?: string
  contentColor?: ColorName
  description?: string
}

/** A row that leads elsewhere, with what was chosen there. */
export function Link({
  label,
  readonly = false,
  errors,
  onPress,
  content,
  contentColor = 'grey800',
  autofilled = false,
  description,
}: LinkProps) {
  // When readonly, the mark disappears and `Row` gets grey600, while the content keeps
  // `contentColor`. The description stands below the `Row`, so it is not part of what `Row` makes
  // pressable.
  return (
    <>
      <Row
        label={label}
        readonly={readonly}
        errors={errors}
        color={readonly ? 'grey600' : undefined}
        autofilled={autofilled && !!content}
        hasSmallEnd={!content}
        onPress={onPress}
      >
        <View style={styles.value}>
          {!!content && (
            <TextComponent
              fontSize="16"
              color={contentColor}
              numberOfLines={2}
              textAlign="right"
              style={styles.content}
            >
              {content}
            </TextComponent>
          )}
          {!readonly && (
            <View style={styles.icon}>
              <LeadsOnMark />
            </View>
          )}
        </View>
      </Row>
      {!!description && (
        <TextComponent fontSize="12" style={styles.description}>
          {description}
        </TextComponent>
      )}
    </>
  )
}

/**
 * The keys are also the allowed values of a button's `type`, so a new entry here is enough to
 * offer another colour.
 */
const buttonColors = { default: 'grey1000', danger: 'red1000', viridian: 'viridian1000' } as const

interface ButtonProps extends Pick<RowProps, 'label' | 'readonly' | 'onPress'> {
  type?: keyof typeof buttonColors
}

export const Button = ({ type = 'default', ...rowProps }: ButtonProps) => (
  <Row {...rowProps} color={buttonColors[type]} />
)

/**
 * `rowValueStyle` is spread first, so what follows it wins. Long content shrinks, which leaves the
 * mark its room.
 */
const styles = StyleSheet.create({
  value: { ...rowValueStyle, flexDirection: 'row', alignItems: 'center' },
  content: { flexShrink: 1 },
  icon: { marginLeft: dimensions.s12 },
  description: { marginHorizontal: dimensions.s16, marginBottom: dimensions.s12 },
})
