/*
 * Lists the kinds of break configured for today in a bottom sheet and hands the pressed one to the
 * clock-in provider. The provider's openBreaksModal flag mounts the sheet, which opens itself once
 * mounted; its closeCallback lowers the flag, and that takes the sheet out of the tree again. A
 * press only sets state in that provider, and no request goes out from here.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import { useClockInBreakConfigurations } from '../records/breakConfigurations/ClockInBreakConfigurationsProvider'
import type { DayBreakConfiguration } from '../records/breakConfigurations/queries'

interface BreakProps {
  currentBreak: DayBreakConfiguration
  setSelectedBreak: (configuration: DayBreakConfiguration) => void
  setBreakStartToggle: (isDue: boolean) => void
  onClose: () => void
}

const Break = ({ currentBreak, setSelectedBreak, setBreakStartToggle, onClose }: BreakProps) => {
  const handlePress = () => {
    setSelectedBreak(currentBreak)
    setBreakStartToggle(true)
    onClose()
  }
  return (
    <Touchable style={styles.row} onPress={handlePress}>
      <TextComponent fontSize="16" fontWeight="medium" numberOfLines={1} style={styles.name}>
        {currentBreak.name}
      </TextComponent>
      <LeadsOnMark />
    </Touchable>
  )
}

function BreaksSheet() {
  const sheet = useRef<BottomSheetHandle>(null)
  // What is left in choice after the two names is spread into the rows and gives them their
  // setters. Until todayBreaks is there, the sheet opens without rows.
  const { todayBreaks = [], setOpenBreaksModal, ...choice } = useClockInBreakConfigurations()
  // The ref is still empty during the first render, so opening waits for an effect, which runs
  // once per mounting.
  useEffect(() => sheet.current?.open(), [])

  return (
    <BottomSheetComponent ref={sheet} fitContent cantExpand closeCallback={() => setOpenBreaksModal(false)}>
      <View style={styles.list}>
        {todayBreaks.map(configuration => (
          <Break
            key={configuration.timeSettingsBreakConfigurationId}
            currentBreak={configuration}
            {...choice}
            onClose={() => sheet.current?.close()}
          />
        ))}
      </View>
    </BottomSheetComponent>
  )
}

/** Asks which kind of break somebody is about to take. A choice starts it. */
export const Breaks = () => (useClockInBreakConfigurations().openBreaksModal ? <BreaksSheet /> : null)

const ROW_HEIGHT = dimensions.s64
/**
 * Taken off the top padding, so that the handle and the padding together come to s40, as much as
 * at the bottom.
 */
const HANDLE_HEIGHT = dimensions.s24

const styles = StyleSheet.create({
  list: { paddingTop: dimensions.s40 - HANDLE_HEIGHT, paddingBottom: dimensions.s40 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s16,
    height: ROW_HEIGHT,
    marginHorizontal: dimensions.s24,
    borderBottomWidth: 1,
    borderColor: colors.grey400,
  },
  name: { flex: 1 },
})
