/*
 * Hands the home screen's widget modules to askAhead when called.
 */
import { askAhead } from '@/modules/widgets'

import { widgetModules } from './widgetModules'

export const askHomeAhead = () => askAhead(widgetModules)
