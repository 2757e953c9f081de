/*
 * Shows a drawer with two tabs under a story, one for editing its arguments and one for reading
 * its calls. The only state here is which tab is open. Values come in through args and edits leave
 * through onChange, so the caller must pass new args for an edit to come back down.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, spacing } from '@/orlim/foundations/tokens'

import { ArgControl } from './ArgControl'
import type { ArgType, StoryArgs } from './story'

interface StoryPanelProps {
  argTypes: Record<string, ArgType>
  args: StoryArgs
  /**
   * New calls must be put in front, because rows are keyed by their distance from the end. The
   * first of three calls has key 3 - 0 = 3; after a fourth it stands at index 1 and still has key
   * 4 - 1 = 3.
   */
  calls: string[]
  onChange: (name: string, value: unknown) => void
}

/** Below a story: what can be set, and the handlers that were called, the latest first. */
export function StoryPanel({ argTypes, args, calls, onChange }: StoryPanelProps) {
  const [tab, setTab] = useState<'controls' | 'actions'>()
  // Handlers have no value to edit, so they stay out of the controls and their count.
  const controls = Object.entries(argTypes).filter(([, argType]) => !('action' in argType))
  // Comes after useState, since hooks must run at every render. A story that has only handlers
  // still gets the panel, with "Controls (0)".
  if (!Object.keys(argTypes).length) return null

  const toggle = (pressed: 'controls' | 'actions') => setTab(tab === pressed ? undefined : pressed)
  return (
    <View style={{ maxHeight: '45%', borderTopWidth: 1, borderColor: colors.inversePressed }}>
      <View style={{ flexDirection: 'row', padding: spacing.xs, gap: spacing.xs }}>
        <Button
          size="300"
          variant={tab === 'controls' ? 'solid' : 'ghost'}
          title={`Controls (${controls.length})`}
          onPress={() => toggle('controls')}
        />
        <Button
          size="300"
          variant={tab === 'actions' ? 'solid' : 'ghost'}
          title={`Actions (${calls.length})`}
          onPress={() => toggle('actions')}
        />
      </View>
      {tab && (
        <ScrollView contentContainerStyle={{ padding: spacing.md, gap: spacing.md }}>
          {tab === 'controls'
            ? controls.map(([name, argType]) => (
                <ArgControl
                  key={name}
                  name={name}
                  argType={argType}
                  value={args[name]}
                  onChange={value => onChange(name, value)}
                />
              ))
            : calls.map((call, index) => <TextComponent key={calls.length - index}>{call}</TextComponent>)}
        </ScrollView>
      )}
    </View>
  )
}
