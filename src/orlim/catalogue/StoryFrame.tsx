/*
 * Shows one story with a bar to move between stories above it and its controls below. The args
 * live here: the panel changes them, and the canvas draws again with the new ones. In the other
 * direction, handlers called inside the story come back from the canvas as lines of text, which
 * the panel receives as `calls`. Closing and moving on are left to the parent.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimens, spacing } from '@/orlim/foundations/tokens'

import { StoryPanel } from './StoryPanel'
import type { CatalogueStory } from './readStories'
import { StoryCanvas } from './StoryCanvas'

interface StoryFrameProps {
  story: CatalogueStory
  onClose: () => void
  onPrevious: () => void
  onNext: () => void
}

/** One story between the catalogue's own bar and the panel with its controls. */
export function StoryFrame({ story, onClose, onPrevious, onNext }: StoryFrameProps) {
  // The story's args are read at the first render and not again, so another story needs a freshly
  // mounted frame to start from its own.
  const [args, setArgs] = useState(story.args)
  // Newest first. Changing an arg doesn't clear it.
  const [calls, setCalls] = useState<string[]>([])
  // Builds on the earlier list instead of the rendered one, so two calls within the same event are
  // both kept. An action `select` called with 2 and 'a' is written as `select(2, "a")`.
  const handleAction = (name: string, values: unknown[]) =>
    setCalls(earlier => [`${name}(${values.map(value => describe(value)).join(', ')})`, ...earlier])

  return (
    <View style={{ flex: 1 }}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          height: dimens.lg,
          paddingLeft: spacing['3xs'],
          paddingRight: dimens.lg, // the close button of the overlay lies here
        }}
      >
        <Button
          variant="transparent"
          size="400"
          icon="arrow-left"
          accessibilityLabel="All stories"
          onPress={onClose}
        />
        <View style={{ flex: 1 }}>
          <TextComponent accessibilityRole="header" numberOfLines={1} fontWeight="semibold">
            {story.name}
          </TextComponent>
          <TextComponent fontSize="12" color="grey800" numberOfLines={1}>
            {story.group}
          </TextComponent>
        </View>
        <Button
          variant="transparent"
          size="400"
          icon="chevron-left"
          accessibilityLabel="Previous story"
          onPress={onPrevious}
        />
        <Button
          variant="transparent"
          size="400"
          icon="chevron-right"
          accessibilityLabel="Next story"
          onPress={onNext}
        />
      </View>
      <View style={{ flex: 1, overflow: 'hidden', backgroundColor: colors.background }}>
        <StoryCanvas story={story} args={args} onAction={handleAction} />
      </View>
      <StoryPanel
        argTypes={story.argTypes}
        args={args}
        calls={calls}
        onChange={(name, value) => setArgs(current => ({ ...current, [name]: value }))}
      />
    </View>
  )
}

/**
 * Makes one argument of a call short enough to read in a line.
 */
function describe(value: unknown) {
  // `typeof null` is 'object' too, and `in` throws on null, so the null check has to come before
  // it.
  const isEvent = typeof value === 'object' && value !== null && 'nativeEvent' in value
  // Events are merely named: they are large and may hold cycles, on which `JSON.stringify` throws.
  // For `undefined` and functions it gives back `undefined`, and `String` takes over.
  return isEvent ? 'event' : (JSON.stringify(value) ?? String(value))
}
