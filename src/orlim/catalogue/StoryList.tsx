/*
 * Draws the catalogue's start page: a search field and, below it, the matching stories under
 * headings of their groups. The search text is the only state, and both the matches and the
 * headings are worked out from it at every render. Pressing a row hands its story to the caller,
 * which decides what opens. Viewer mounts this list only while no story is open, so the search
 * text is gone after a visit to a story.
 */
import { useState } from 'react'
import { Pressable, ScrollView, TextInput, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { hackFontWeight } from '@/orlim/foundations/baseTheme'
import { colors, cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import type { CatalogueStory } from './readStories'

interface StoryListProps {
  stories: CatalogueStory[]
  onOpen: (story: CatalogueStory) => void
}

export function StoryList({ stories, onOpen }: StoryListProps) {
  const [search, setSearch] = useState('')
  // Group and name are matched as one text, whatever the case, so "button solid" finds "Solid
  // Button" in the group "Button". An empty search is part of every text and keeps the whole list.
  const found = stories.filter(({ group, name }) =>
    `${group} ${name}`.toLowerCase().includes(search.toLowerCase()),
  )
  // A Set keeps the order of first appearance, so headings follow the order of the stories, and a
  // group without matches gets no heading.
  const groups = [...new Set(found.map(({ group }) => group))]
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ padding: spacing.md }}>
      <TextComponent accessibilityRole="header" fontSize="24" fontWeight="bold">
        Orlim
      </TextComponent>
      <TextInput
        accessibilityLabel="Search stories"
        placeholder={`Search ${stories.length} stories`}
        value={search}
        onChangeText={setSearch}
        style={{
          ...hackFontWeight(),
          fontSize: 16,
          height: dimens.sm,
          marginTop: spacing.sm,
          paddingHorizontal: spacing.sm,
          borderRadius: cornerRadius.md,
          backgroundColor: colors.background,
        }}
      />
      {groups.map(group => (
        <View key={group} style={{ marginTop: spacing.xl }}>
          <TextComponent accessibilityRole="header" fontSize="12" fontWeight="bold" color="grey800" uppercase>
            {group}
          </TextComponent>
          {found
            .filter(story => story.group === group)
            .map(story => (
              <Pressable
                key={story.id}
                accessibilityRole="button"
                accessibilityLabel={`${group}: ${story.name}`}
                onPress={() => onOpen(story)}
                style={{ flexDirection: 'row', alignItems: 'center', minHeight: dimens.md, gap: spacing.xs }}
              >
                <TextComponent fontSize="16" style={{ flex: 1 }}>
                  {story.name}
                </TextComponent>
                <VectorIcon icon="chevron-right" size="small" />
              </Pressable>
            ))}
        </View>
      ))}
    </ScrollView>
  )
}
