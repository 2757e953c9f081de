/*
 * Turns a story and its current args into a drawing. The args first become props, then the
 * decorators wrap the draw function, and the result lies in a host for sheets under an error
 * boundary. Both the story and its decorators receive the finished props, not the raw args.
 */
import { Component, type ReactNode } from 'react'
import { ScrollView } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { withoutInsets } from './decorators'
import type { CatalogueStory } from './readStories'
import type { StoryArgs } from './story'

/** A story that breaks must not take the catalogue with it. */
class StoryBoundary extends Component<{ children: ReactNode }, { message?: string }> {
  override state: { message?: string } = {}

  static getDerivedStateFromError(error: unknown) {
    // The stack is preferred because it also tells where it broke; things thrown that are no
    // `Error` are shown as text.
    return { message: error instanceof Error ? (error.stack ?? error.message) : String(error) }
  }

  override render() {
    if (!this.state.message) return this.props.children
    return (
      <ScrollView contentContainerStyle={{ padding: spacing.md }}>
        <TextComponent color="red1000">{this.state.message}</TextComponent>
      </ScrollView>
    )
  }
}

/** Choices are set by the name of their option; the component gets what that name stands for. */
function toProps(
  { argTypes }: CatalogueStory,
  args: StoryArgs,
  onAction?: (name: string, values: unknown[]) => void,
) {
  // A copy, since the args belong to the caller and must keep the option names that the controls
  // compare with.
  const props: StoryArgs = { ...args }
  for (const [name, argType] of Object.entries(argTypes)) {
    const value = args[name]
    // With a mapping of `{ small: 8 }` the arg `'small'` becomes 8. An unset arg is no string and
    // stays as it is.
    if ('control' in argType && argType.mapping && typeof value === 'string')
      props[name] = argType.mapping[value]
    if ('action' in argType) {
      // The call is reported first, then passed on to the story's own handler if the args hold
      // one.
      props[name] = (...values: unknown[]) => {
        onAction?.(argType.action, values)
        if (typeof value === 'function') value(...values)
      }
    }
  }
  return props
}

interface StoryCanvasProps {
  story: CatalogueStory
  args: StoryArgs
  onAction?: (name: string, values: unknown[]) => void
}

export function StoryCanvas({ story, args, onAction }: StoryCanvasProps) {
  const props = toProps(story, args, onAction)
  // Each step wraps the one before: decorators `[a, b]` give `withoutInsets` around `b` around `a`
  // around the story. `withoutInsets` has to stay last to be the outermost.
  const drawn = [...story.decorators, withoutInsets].reduce<() => ReactNode>(
    (drawStory, decorator) => () => decorator(drawStory, { args: props }),
    () => story.draw(props),
  )
  return (
    <StoryBoundary>
      <ModalProvider>{drawn()}</ModalProvider>
    </StoryBoundary>
  )
}
