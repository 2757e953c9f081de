/*
 * Draws the banner about a day's overtime and leads on to the request that belongs to it. The
 * wording comes from useOvertimeRequestDisclaimer, which gets the same minutes and the same
 * request as the press handler works with. Without a request, the button starts a new one for the
 * day; with one, it opens that request.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import type { OvertimeRequestModel } from '@/data/stores/attendance'
import { Banner } from '@/orlim/atoms/Banner'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { useOvertimeRequestDisclaimer } from './useOvertimeRequestDisclaimer'

interface OvertimeReminderProps {
  /** "yyyy-MM-dd" */
  day: string
  employeeId: number
  workedMinutesNotApproved: number
  overtimeRequest: OvertimeRequestModel | undefined
}

/** More was worked than expected: that has to be asked for, or was. */
export const OvertimeReminder = observer(function OvertimeReminder({
  day,
  employeeId,
  workedMinutesNotApproved,
  overtimeRequest,
}: OvertimeReminderProps) {
  const navigation = useStackNavigation()
  const { message, button } = useOvertimeRequestDisclaimer(workedMinutesNotApproved, overtimeRequest)

  const handlePress = () => {
    if (!overtimeRequest) {
      // The route takes hours, while the minutes come in whole: 90 of them go along as 1.5, and
      // nothing is rounded here.
      return navigation.navigate(ROUTES.clockInOvertimeRequestAddRequest, {
        employeeId,
        hoursAmount: workedMinutesNotApproved / 60,
        date: day,
      })
    }
    // From here on there is a request, and its isEditable alone picks the route; the number of
    // minutes plays no part.
    const route = overtimeRequest.isEditable
      ? ROUTES.clockInOvertimeRequestRequestEdit
      : ROUTES.clockInOvertimeRequestRequestDetail
    navigation.navigate(route, { overtimeRequest })
  }

  // The banner is drawn whatever the texts are. With 0 minutes and no request both are empty, so
  // whoever renders this has to decide whether it is needed.
  return (
    <Banner bgColor="champagne100" style={styles.reminder}>
      <View style={styles.message}>
        <TokenIcon name="warning" size="s24" color="yellow500" />
        <TextComponent fontSize="16" style={styles.text}>
          {message}
        </TextComponent>
      </View>
      <Touchable style={styles.button} onPress={handlePress}>
        <TextComponent fontSize="16" fontWeight="medium" textAlign="center">
          {button}
        </TextComponent>
      </Touchable>
    </Banner>
  )
})

const styles = StyleSheet.create({
  reminder: { gap: dimensions.s16 },
  message: { flexDirection: 'row', gap: dimensions.s12 },
  text: { flex: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: dimensions.s12,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
  },
})
