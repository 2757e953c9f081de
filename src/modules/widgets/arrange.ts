import {
  isGroupWidget,
  type RegisteredWidget,
  type WidgetDescriptor,
  type WidgetModule,
  type WidgetWeight,
} from './descriptors'

const ranks: Readonly<Record<WidgetWeight, number>> = { highest: 0, high: 1, medium: 2, low: 3, lowest: 4 }
const rankOf = ({ weight }: WidgetDescriptor) => (weight ? ranks[weight] : -1)

/** Orders the list in place. Widgets of one weight keep their order. */
export const sortWidgetsByWeight = <Widget extends WidgetDescriptor>(list: Widget[]): Widget[] =>
  list.sort((one, other) => rankOf(one) - rankOf(other))

const register = (widget: WidgetDescriptor, module: string): RegisteredWidget => ({
  ...widget,
  identifier: widget.variant ? `${widget.name}-${widget.variant}` : widget.name,
  module,
})

export interface ListOptions {
  /** Only what stands at the top level. */
  excludeWidgetsWithGroup?: boolean
  group?: string
}

/** Every widget that the modules bring, in their order, or those of one place. */
export function listWidgets(modules: readonly WidgetModule[], options: ListOptions = {}): RegisteredWidget[] {
  const widgets = modules.flatMap(module => module.widgets.map(widget => register(widget, module.name)))
  if (options.excludeWidgetsWithGroup) {
    const groups = new Set(widgets.filter(isGroupWidget).map(({ name }) => name))
    return widgets.filter(({ group }) => !group || !groups.has(group))
  }
  return options.group ? widgets.filter(({ group }) => group === options.group) : widgets
}
