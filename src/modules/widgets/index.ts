/** The frame in which each module's widgets become one screen. It knows no module: the screen hands them in. */
export type {
  DataWidgetDescriptor,
  SuperWidgetDescriptor,
  WidgetAction,
  WidgetDescriptor,
  WidgetModule,
  WidgetProps,
} from './descriptors'
export { askAhead } from './askAhead'
export { logEvent } from './homeEvents'
export { FinalWidgets } from './rendering/FinalWidgets'
export { preloadBodies } from './rendering/lateBodies'
export { useHeadstart, useWidgetReload, WidgetRegistry } from './WidgetRegistry'
export { WidgetReloads } from './WidgetReloads'
export { getWidgetsInfo, resetWidgetsInfo } from './widgetsInfo'
export { SliderWidgetComponent, type SliderWidgetTop } from './SliderWidgetComponent'
export { useWidgetsContext } from './WidgetsProvider'
