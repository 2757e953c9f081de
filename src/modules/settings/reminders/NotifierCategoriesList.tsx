/*
 * Draws one push switch per category. A press runs through useNotificationSwitch to `change`,
 * which writes to the preferences store, and is logged once that has gone through.
 */
import { observer } from 'mobx-react-lite'

import { log, logEvents } from '@/core/analytics'
import { userPreferencesStore } from '@/data/stores/notifications'
import { Form } from '@/orlim/organisms/formKit/Form'

import { useNotificationSwitch } from './useNotificationSwitch'
import { type NotifierCategory, PUSH } from './useNotificationsSettingsData'
import { Section } from './Section'

async function change(category: string, isOn: boolean) {
  const preferences = userPreferencesStore()
  try {
    // When this fails, the fetched preferences decide. After switching off, say, if each one now
    // reads disabled the press counts as done; if one is still enabled, the first error goes on to
    // the switch's task, which tells of it.
    await preferences.changeNotificationsByCategory(category, isOn)
  } catch (error) {
    await preferences.fetch({ data: PUSH }) // only the answer may be lost
    const isDone = preferences
      .userPreferencesByCategory(category)
      .every(({ isEnabled }) => isEnabled === isOn)
    if (!isDone) throw error
  }
}

const PushNotificationSwitch = observer(function PushNotificationSwitch({
  identifier,
  title,
}: NotifierCategory) {
  const turn = async (isOn: boolean) => {
    await change(identifier, isOn)
    log(logEvents.inbox.preferences.updateCategory, {
      changed_to: isOn,
      category: identifier,
      channel: 'push',
    })
  }
  const toggle = useNotificationSwitch({
    isOn: userPreferencesStore().notificationCategoryEnabled(identifier),
    turnOn: () => turn(true),
    // Serves as `giveUp` too: switching on while the system denies notifications writes false
    // here.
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
  <Section title={title}>
    <Form>
      {categories.map(category => (
        <PushNotificationSwitch key={category.identifier} {...category} />
      ))}
    </Form>
  </Section>
)
