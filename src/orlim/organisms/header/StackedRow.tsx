/*
 * Lays out the header row of a stacked screen in three parts: the way back, the title or month
 * button, and the actions with an optional progress count. The screen's settings come from
 * useScreen, the navigation and canGoBack from useHeaderPlace. The number of actions decides their
 * form: one is drawn as an icon, several open a sheet from which one is picked.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimens, spacing } from '@/orlim/foundations/tokens'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { SelectableList } from '@/orlim/organisms/SelectableList'
import type { ScreenAction } from '@/orlim/templates/screen/types'
import { useScreen } from '@/orlim/templates/screen/useScreen'

import { BadgeIcon, ProgressCounter } from './headerParts'
import type { useHeaderPlace } from './useHeaderPlace'

function SingleAction({ action: { icon, label, showBadge, onPress } }: { action: ScreenAction }) {
  // The icon is all that a lone action shows, so one without it fails at render instead of leaving
  // an empty spot. The label may be missing, as BadgeIcon then falls back on the icon's own label.
  // In a menu it's the other way round: the label is shown and the icon isn't needed.
  if (!icon) throw new Error('If you pass one single action to the header it needs to have an icon')
  return <BadgeIcon icon={icon} label={label} showBadge={showBadge} onPress={onPress} />
}

/** Several actions are a menu of their labels. */
function ActionsMenu({ actions }: { actions: readonly ScreenAction[] }) {
  const { collapseMonthPicker } = useScreen()
  const sheet = useRef<BottomSheetHandle>(null)
  // The menu is told to close before the action runs, so the request to close is already made if
  // the action leads to another screen or throws.
  const handleSelect = (action: ScreenAction) => {
    sheet.current?.close()
    action.onPress()
  }
  return (
    <>
      <View style={styles.upright}>
        <Button
          variant="transparent"
          icon="three-dots"
          accessibilityLabel={iconLabel('three-dots')}
          onPress={() => sheet.current?.open()}
        />
      </View>
      <BottomSheetComponent ref={sheet} fitContent cantExpand closeCallback={collapseMonthPicker}>
        <SelectableList items={actions} itemTitle={action => action.label ?? ''} onSelected={handleSelect} />
      </BottomSheetComponent>
    </>
  )
}

/** The top row of a screen that lies above another one: back, title, actions. */
export function StackedRow({ navigation, canGoBack }: ReturnType<typeof useHeaderPlace>) {
  // A screen's own onPressBackSideAction takes the place of navigation.goBack, but it doesn't
  // bring the arrow with it: without canGoBack there is no button to press.
  const screen = useScreen()
  const { actions, progress, monthPickerExpanded } = screen
  // With no actions firstAction is undefined and nothing is drawn. With one, otherActions is empty
  // and the icon appears. With three, otherActions has two and the menu gets the whole list, the
  // first included.
  const [firstAction, ...otherActions] = actions

  return (
    <View style={styles.row}>
      <View style={[styles.side, styles.start]}>
        {canGoBack && (
          <Button
            variant="transparent"
            icon="chevron-left"
            accessibilityLabel={iconLabel('chevron-left')}
            onPress={() => (screen.onPressBackSideAction ?? navigation.goBack)()}
          />
        )}
      </View>
      <View style={styles.center}>
        {screen.selectableMonth ? (
          <Button
            variant="transparent"
            size="300"
            title={screen.activeMonthLabel}
            icon={monthPickerExpanded ? 'chevron-up' : 'chevron-down'}
            onPress={screen.expandMonthPicker}
          />
        ) : (
          <TextComponent
            accessibilityRole="header"
            fontSize="16"
            fontWeight="semibold"
            numberOfLines={2}
            textAlign="center"
          >
            {screen.title}
          </TextComponent>
        )}
      </View>
      <View style={[styles.side, styles.end]}>
        {firstAction &&
          (otherActions.length > 0 ? (
            <ActionsMenu actions={actions} />
          ) : (
            <SingleAction action={firstAction} />
          ))}
        {progress && (
          <View style={styles.progress}>
            <ProgressCounter {...progress} />
          </View>
        )}
      </View>
    </View>
  )
}

/**
 * The least width of a side holds its room even when it's empty, so a title without arrow or
 * actions still stands in the middle. A side that outgrows this width takes the room from the
 * center, which has whatever is left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: dimens.md },
  side: { flexDirection: 'row', alignItems: 'center', minWidth: dimens.md },
  // The icons, not the edges of their buttons, are in line with the content. Both sides alike, for the title's sake.
  start: { marginLeft: -spacing.sm },
  end: { justifyContent: 'flex-end', marginRight: -spacing.sm },
  progress: { marginRight: spacing.sm },
  center: { flex: 1, alignItems: 'center' },
  upright: { transform: [{ rotate: '90deg' }] },
})
