/*
 * Switches between the list of stories, one story in its frame and one story alone. All of it
 * hangs on a single state, the id that is open and whether it is framed, which the opening
 * address, the list and the frame's buttons set. The story itself is looked up again at each
 * render, so an id that matches nothing simply leads to the list.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Button } from '@/orlim/atoms/Button'
import { colors, spacing } from '@/orlim/foundations/tokens'
import { linking } from '@/platform/linking'

import { StoryCanvas } from './StoryCanvas'
import { StoryFrame } from './StoryFrame'
import { StoryList } from './StoryList'
import { stories } from './stories'

/** `?story=Button/SolidButton` opens that story at once; with `&frame=off` nothing but the story shows. */
function useStoryOfAddress(open: (id: string, isFramed: boolean) => void) {
  useEffect(() => {
    void linking.getInitialAddress().then(address => {
      // Without an address or a question mark this reads undefined, which gives empty parameters,
      // and the list stays.
      const asked = new URLSearchParams(address?.split('?')[1])
      const id = asked.get('story')
      if (id) open(id, asked.get('frame') !== 'off')
    })
    // Only the address that the app was opened with counts.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [])
}

interface ViewerProps {
  /** Back to the app that lies below. */
  onClose?: () => void
}

/** The catalogue of the design system: every story, its controls and the calls that it makes. */
export default function Viewer({ onClose }: ViewerProps) {
  const insets = useSafeAreaInsets()
  const [opened, setOpened] = useState<{ id: string; isFramed: boolean }>()
  useStoryOfAddress((id, isFramed) => setOpened({ id, isFramed }))

  // The index is -1 when nothing is open or the id is unknown; stories[-1] is then undefined.
  const index = stories.findIndex(({ id }) => id === opened?.id)
  const story = stories[index]
  // Goes round at both ends: of five stories, the one before the first is (-1 + 5) % 5 = 4, and
  // the one after the last is (5 + 5) % 5 = 0. Without stories the remainder is NaN and nothing
  // opens.
  const openAt = (position: number) => {
    const next = stories[(position + stories.length) % stories.length]
    if (next) setOpened({ id: next.id, isFramed: true })
  }

  // Returns before insets, background and close button are drawn, and passes the story's own args,
  // as there are no controls to change them.
  if (story && opened && !opened.isFramed) return <StoryCanvas story={story} args={story.args} />
  return (
    <View
      style={{
        flex: 1,
        backgroundColor: colors.surface,
        paddingTop: insets.top,
        paddingBottom: insets.bottom,
      }}
    >
      {story ? (
        <StoryFrame
          key={story.id}
          story={story}
          onClose={() => setOpened(undefined)}
          onPrevious={() => openAt(index - 1)}
          onNext={() => openAt(index + 1)}
        />
      ) : (
        <StoryList stories={stories} onOpen={({ id }) => setOpened({ id, isFramed: true })} />
      )}
      {onClose && (
        <View style={{ position: 'absolute', top: insets.top + spacing.sm, right: spacing.sm }}>
          <Button
            icon="cross"
            variant="negative"
            size="300"
            accessibilityLabel="Close the catalogue"
            onPress={onClose}
          />
        </View>
      )}
    </View>
  )
}
