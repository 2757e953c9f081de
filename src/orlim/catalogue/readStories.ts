import { type ComponentType, createElement, type ReactNode } from 'react'

import {
  type ArgType,
  type Decorator,
  type Story,
  type StoryArgs,
  StoryCollection,
  type StoryDescription,
} from './story'

/** A story as the viewer shows it, whichever form of file it came from. */
export interface CatalogueStory {
  /** Stands in addresses: "Button/SolidButton". */
  id: string
  group: string
  name: string
  args: StoryArgs
  argTypes: Record<string, ArgType>
  decorators: Decorator[]
  draw: (args: StoryArgs) => ReactNode
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

const isDescription = (value: unknown): value is StoryDescription<StoryArgs> =>
  isRecord(value) && typeof value.title === 'string' && 'component' in value

const isStory = (value: unknown): value is Story<StoryArgs> =>
  isRecord(value) && !(value instanceof StoryCollection) && ('args' in value || 'render' in value)

const spaced = (name: string) => name.replace(/(?<=[a-z])(?=[A-Z])/g, ' ')

/** What a file doesn't say about an argument shows in the argument's value. */
function completeArgTypes(declared: Record<string, ArgType | undefined>, args: StoryArgs, exclude?: RegExp) {
  const argTypes: Record<string, ArgType> = {}
  for (const name of Object.keys({ ...args, ...declared })) {
    const type = typeof args[name]
    const argType = declared[name] ?? (type === 'string' || type === 'boolean' ? { type } : undefined)
    if (argType && !exclude?.test(name)) argTypes[name] = argType
  }
  return argTypes
}

function fromDescription(
  description: StoryDescription<StoryArgs>,
  name: string,
  story: Story<StoryArgs>,
): CatalogueStory {
  const args = { ...description.args, ...story.args }
  const component: ComponentType<StoryArgs> = description.component
  return {
    id: `${description.title}/${name}`,
    group: description.title,
    name: spaced(name),
    args,
    argTypes: completeArgTypes(description.argTypes ?? {}, args, description.parameters?.controls?.exclude),
    decorators: description.decorators ?? [],
    // As an element of its own, so that a drawing function can hold state.
    draw: given => createElement(story.render ?? component, given),
  }
}

const fromCollection = (collection: StoryCollection): CatalogueStory[] =>
  collection.stories.map(({ name, draw }) => ({
    id: `${collection.name}/${name}`,
    group: collection.name,
    name,
    args: {},
    argTypes: {},
    decorators: [collection.decorator],
    draw: () => createElement(draw),
  }))

/** All stories of one file, in the order in which it exports them. */
export function readStories({ default: description, ...named }: Record<string, unknown>): CatalogueStory[] {
  return Object.entries(named).flatMap(([name, exported]) => {
    if (exported instanceof StoryCollection) return fromCollection(exported)
    return isDescription(description) && isStory(exported)
      ? [fromDescription(description, name, exported)]
      : []
  })
}
