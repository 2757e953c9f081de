import type { ComponentType, ReactElement, ReactNode } from 'react'

export type StoryArgs = Record<string, unknown>

/** Wraps each story; `drawStory` draws what is inside. */
export type Decorator = (drawStory: () => ReactNode, context: { args: StoryArgs }) => ReactElement

/** How the controls panel edits an argument, or which name its calls have in the actions panel. */
export type ArgType = { label?: string } & (
  | { type: 'string' | 'boolean' }
  | { action: string }
  | { control: { type: 'select' | 'radio' }; options: readonly string[]; mapping?: Record<string, unknown> }
)

/** The properties that a story sets. A choice with a mapping is set by the name of its option. */
type ArgsOf<Props> = { [Name in keyof Props]?: Props[Name] | string }

/** What a `*.stories.tsx` file exports as its default; every other export is a `Story`. */
export interface StoryDescription<Props> {
  title: string
  component: ComponentType<Props>
  decorators?: Decorator[]
  argTypes?: { [Name in keyof Props]?: ArgType }
  args?: ArgsOf<Props>
  parameters?: { controls?: { exclude?: RegExp } }
}

export interface Story<Props> {
  args?: ArgsOf<Props>
  render?: (args: Props) => ReactElement
}

/** The other form of story file: named drawings without arguments. Several files may export the same collection. */
export class StoryCollection {
  readonly stories: { name: string; draw: () => ReactElement }[] = []

  constructor(
    readonly name: string,
    readonly decorator: Decorator,
  ) {}

  add(name: string, draw: () => ReactElement) {
    this.stories.push({ name, draw })
    return this
  }
}
