/*
 * Draws the categories under a title, each with a switch for its push notifications. The state of
 * a switch comes from the preferences store, so the row redraws when that changes, and a press
 * writes back to the same store. The hook between them asks for the permission and holds the
 * pressed value meanwhile.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { userPreferencesStore } from '@/data/stores/notifications'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Form } from '@/orlim/organisms/formKit/Form'

import { useNotificationSwitch } from '../hooks/useNotificationSwitch'
import type { NotifierCategory } from '../hooks/useNotificationsSettingsData'
import { SectionTitle } from './SectionTitle'

const PushNotificationSwitch = observer(function PushNotificationSwitch({
  identifier,
  title,
}: NotifierCategory) {
  const turn = async (isOn: boolean) => {
    // A rejection skips the log and ends in the hook's task, which shows the failure; the switch
    // then falls back to the store's value.
    await userPreferencesStore().changeNotificationsByCategory(identifier, isOn)
    void log(logEvents.inbox.preferences.updateCategory, {
      changed_to: isOn,
      category: identifier,
      channel: 'push',
    })
  }
  const toggle = useNotificationSwitch({
    isOn: userPreferencesStore().notificationCategoryEnabled(identifier),
    turnOn: () => turn(true),
    // Without a `giveUp` of its own, the switch also calls this when the system denies the
    // permission, so the category is then stored as off.
    turnOff: () => turn(false),
  })
  return <Form.Switch {...toggle} label={title} />
})

interface NotifierCategoriesListProps {
  title: string
  categories: readonly NotifierCategory[]
}

/** What else the platform notifies of, kind by kind. */
export const NotifierCategoriesList = ({ title, categories }: NotifierCategoriesListProps) => (
  <View style={styles.section}>
    <SectionTitle>{title}</SectionTitle>
    <Form>
      {categories.map(category => (
        <PushNotificationSwitch key={category.identifier} {...category} />
      ))}
    </Form>
  </View>
)

const styles = StyleSheet.create({ section: { gap: dimensions.s12 } })
