import type { DocumentNode } from 'graphql'
import type { ComponentType, ReactNode } from 'react'

export type WidgetWeight = 'highest' | 'high' | 'medium' | 'low' | 'lowest'

type Parameters = Record<string, unknown>

/** Something that a widget's body can do, by `performAction`. */
export interface WidgetAction {
  /** Its name in analytics. */
  name: string
  /** What it answers is logged with it. */
  execution: (parameters: Parameters) => Promise<Parameters | void>
  track?: boolean
}

/** What a data widget's body is drawn with. */
export interface WidgetProps<Data = unknown> {
  name: string
  identifier: string
  module: string
  weight?: WidgetWeight
  data?: Data
  performAction: (actionId: string, parameters?: Parameters) => Promise<void>
}

interface BaseDescriptor {
  name: string
  /** Tells apart two widgets of one name. */
  variant?: string
  /** The group widget that this one is drawn in. A widget whose group doesn't exist stands at the top level. */
  group?: string
  /** The heading in a vertical list. */
  title?: () => string
  /** The lists that the widget belongs to, such as "home". */
  categories?: readonly string[]
  weight?: WidgetWeight
  /** Asked when the widget is first rendered. What answers at once is followed: it may read observables. */
  shouldShow?: boolean | (() => boolean | Promise<boolean>)
  /**
   * For the widget that people open the app for. Its questions leave before those of the others, and this asks the
   * first of them while the app still starts; `useHeadstart` in its body tells when the rest has left.
   */
  asksFirst?: () => void
  /** Stands in for a widget without content; without it, such a widget is not drawn at all. */
  emptyComponent?: ComponentType
  /** The height of the skeleton while the widget waits. A function is called once, when the widget is first rendered. */
  optimisticHeight?: number | (() => number | undefined)
}

/** Where a widget's data come from. */
export interface WidgetSource {
  query?: DocumentNode
  /** A function is called once, when the widget is first rendered. */
  queryVariables?: Parameters | (() => Parameters)
  fetchData?: () => Promise<unknown>
}

/** Draws other widgets: those that name it as their `group`. */
export interface GroupWidgetDescriptor extends BaseDescriptor {
  direction: 'row' | 'column'
}

export interface Judgement {
  isEmpty: boolean
  /** In milliseconds: the widget loads anew that often. */
  refreshInterval?: number
  /** Widgets of one weight stand in the order of these. */
  sortingValue?: number
}

// The results' types are the widget's own affair. Methods let it name them: functions in fields would not.
export interface DataWidgetDescriptor extends BaseDescriptor, WidgetSource {
  /** Given instead of loaded. */
  data?: unknown
  /** Tells what a result amounts to. Until it has, the widget waits. */
  afterFetch?(result: unknown): Judgement | Promise<Judgement>
  /** One made by `lateComponent` is fetched early, and the skeleton stays until it is there. */
  component: WidgetBody['draw'] & { preload?: () => Promise<void>; isLoaded?: () => boolean }
  onPress?(result: unknown): void
  /** A press on its card opens something, and there are buttons on the card, too. */
  holdsButtons?: boolean
  actions?: Readonly<Record<string, WidgetAction>>
  /** Takes the wide cell of a crowded row. */
  larger?: boolean
  /** Whether analytics hear that the widget was there and was seen. */
  trackVisibility?: boolean
}

interface WidgetBody {
  draw(props: WidgetProps): ReactNode | Promise<ReactNode>
}

/** Makes a widget of each thing that it loads. */
export interface SuperWidgetDescriptor extends BaseDescriptor, WidgetSource {
  component?: undefined
  afterFetch?(result: unknown): { widgets: readonly DataWidgetDescriptor[]; refreshInterval?: number }
  /** What its widgets are made from. */
  dataWidget?: DataWidgetDescriptor
  /** So many of them stand there, waiting, before the first result. */
  optimisticNumberOfChildren?: number
  /** Draws its widgets itself, under its title, instead of mixing them into the list. */
  wrapWidgets?: boolean
}

export type WidgetDescriptor = GroupWidgetDescriptor | SuperWidgetDescriptor | DataWidgetDescriptor

/** What one module of the company brings. */
export interface WidgetModule {
  name: string
  widgets: readonly WidgetDescriptor[]
}

interface Registration {
  /** What the widget goes by in stores and analytics: unique within its list. */
  identifier: string
  module: string
}

export type Registered<Descriptor extends WidgetDescriptor> = Descriptor & Registration
export type RegisteredWidget =
  Registered<GroupWidgetDescriptor> | Registered<SuperWidgetDescriptor> | Registered<DataWidgetDescriptor>

export const isGroupWidget = <Widget extends WidgetDescriptor>(
  widget: Widget,
): widget is Widget & GroupWidgetDescriptor => 'direction' in widget

export const isSuperWidget = <Widget extends WidgetDescriptor>(
  widget: Widget,
): widget is Widget & SuperWidgetDescriptor =>
  !isGroupWidget(widget) && !('component' in widget) && ('query' in widget || 'fetchData' in widget)
