import { inTurn } from '@/core/state'
import { deleteItemFromAsyncStorage, getJSONFromAsyncStorage, setJSONWithAsyncStorage } from '@/core/storage'

/** Which widgets somebody met during one visit of the home screen, each list in the order of their last meeting. */
export interface WidgetsInfo {
  shownWidgets?: string[]
  viewedWidgets?: string[]
  emptyWidgets?: string[]
}

const KEY = 'widgets_info'

/** All widgets of a screen write at once; each has to read what the one before has written. */
const alone = <Result>(step: () => Promise<Result>) => inTurn('changes of widgets info', step)

export const getWidgetsInfo = () => getJSONFromAsyncStorage<WidgetsInfo>(KEY)

export const addWidgetToInfoKey = (identifier: string, key: keyof WidgetsInfo): Promise<WidgetsInfo> =>
  alone(async () => {
    const info = (await getWidgetsInfo()) ?? {}
    const others = (info[key] ?? []).filter(other => other !== identifier)
    const newInfo = { ...info, [key]: [...others, identifier] }
    await setJSONWithAsyncStorage(KEY, newInfo)
    return newInfo
  })

export const resetWidgetsInfo = () => alone(() => deleteItemFromAsyncStorage(KEY))
