/*
 * Shows two ways to offer a choice in a sheet, and the looks of the tabs. A confirmation is opened
 * by calling a function with its texts and options, while the list of actions is a mounted
 * component that is opened through its ref. Both write what was chosen below the button, so that a
 * press can be seen to have arrived.
 */
import { useRef, useState } from 'react'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Container } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { Tabs } from '@/orlim/molecules/Tabs'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import { ActionsBottomSheet } from './ActionsBottomSheet'
import { useActionSheet } from './ActionSheetProvider'
import type { BottomSheetHandle } from './BottomSheet'

function DeleteShift() {
  const showActionSheet = useActionSheet()
  // Only "Delete" sets it. "Cancel" has no handler of its own, so the last answer stays as it was.
  const [answer, setAnswer] = useState('')
  return (
    <>
      <Button
        title="Open"
        onPress={() =>
          showActionSheet({
            title: 'Delete booking',
            message: 'You are about to delete this booking for 24 December. This action cannot be undone.',
            options: [
              { label: 'Delete', isDestructive: true, onPress: () => setAnswer('Deleted') },
              { label: 'Cancel' },
            ],
          })
        }
      />
      <TextComponent>{answer}</TextComponent>
    </>
  )
}

function AddExpense() {
  // Null until the sheet is mounted, hence the optional call in the button.
  const sheet = useRef<BottomSheetHandle>(null)
  const [answer, setAnswer] = useState('')
  // The part that all the actions share: a press on "Mileage" sets the answer to "Mileage". Icon
  // and colours are added by spreading it into a larger object.
  const choose = (label: string) => ({ label, onPress: () => setAnswer(label) })
  return (
    <>
      <Button title="Open" onPress={() => sheet.current?.open()} />
      <TextComponent>{answer}</TextComponent>
      <ActionsBottomSheet
        ref={sheet}
        actions={[
          { ...choose('Expense'), icon: 'expenses' },
          { ...choose('Mileage'), icon: 'pin', color: 'viridian1000', onlyIconColor: true },
          { ...choose('Delete'), icon: 'delete', color: 'radical1200' },
          choose('Without an icon'),
        ]}
      />
    </>
  )
}

export const actionSheets = new StoryCollection('Action Sheet', Container)
  .add('Confirmation', () => <DeleteShift />)
  .add('List of actions', () => <AddExpense />)

/**
 * Holds the active tab, which Tabs expects from its caller. The given props come after the default
 * labels and container style and so replace them, but before the active tab and its handler, which
 * therefore can't be overridden.
 */
function SwitchingTabs(props: Partial<Parameters<typeof Tabs>[0]>) {
  const [activeTab, setActiveTab] = useState(0)
  return (
    <Tabs
      tabs={['Requests', 'Notifications']}
      containerStyle={{ width: '100%', marginVertical: dimensions.s12 }}
      {...props}
      activeTab={activeTab}
      onPressTab={setActiveTab}
    />
  )
}

/**
 * From top to bottom: the defaults, three longer labels, styles of its own for resting and active
 * tabs, and the disabled state.
 */
export const tabs = new StoryCollection('Tabs', Container).add('Looks', () => (
  <>
    <SwitchingTabs />
    <SwitchingTabs tabs={['Ganztägig', 'Halbtägig', 'Stundenweise']} />
    <SwitchingTabs
      tabStyle={{ view: { borderWidth: 2 } }}
      activeTabStyle={{
        view: { borderColor: colors.grey400, backgroundColor: colors.grey000 },
        text: { color: colors.grey1000 },
      }}
    />
    <SwitchingTabs disabled />
  </>
))
