/*
 * Builds the `expo` global that the app's libraries expect. installExpo goes through the host's
 * list of modules, gives each its default functions, lays the given answers over them and keeps
 * the result in `modules`. The same table serves the app through the global and emitFrom, which
 * sends events into a module from outside. An entry in the answers whose name isn't in the host's
 * list has no effect.
 */
import { createModule, guard, host, type Action } from './host'

/** What Expo's modules and the objects that they hand out are made of. */
export class EventEmitter {
  private byName = new Map<string, Set<Action>>()

  addListener(name: string, listener: Action) {
    const all = this.byName.get(name) ?? new Set()
    // A set keeps a listener once, however often it is added, so a single removal is enough.
    this.byName.set(name, all.add(listener))
    return { remove: () => all.delete(listener) }
  }
  removeListener(name: string, listener: Action) {
    this.byName.get(name)?.delete(listener)
  }
  removeAllListeners(name: string) {
    this.byName.delete(name)
  }
  emit(name: string, ...args: unknown[]) {
    // The loop walks the live set: a listener removed by an earlier one is skipped, and one added
    // meanwhile is still called.
    for (const listener of this.byName.get(name) ?? []) guard(`the event ${name}`, () => listener(...args))
  }
  listenerCount(name: string) {
    return this.byName.get(name)?.size ?? 0
  }
}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}
class NativeModule extends EventEmitter {}

export const createId = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(Math.random() * 16).toString(16))

const modules: Record<string, EventEmitter> = {}

/**
 * Looks the module up at each call; before installExpo has run, or for an unknown name, nothing
 * happens.
 */
export const emitFrom = (module: string, name: string, event: object) => modules[module]?.emit(name, event)

/** Each module gets the functions that its Kotlin source has; those that `answers` doesn't know give null. */
export function installExpo(answers: Record<string, object>) {
  for (const [name, { async, sync, classes }] of Object.entries(host.functions.expo)) {
    const functions = [
      ...async.map(key => [key, async () => null]),
      ...sync.map(key => [key, () => null]),
      ...classes.map(key => [key, class extends SharedObject {}]),
    ]
    const module = Object.assign(new NativeModule(), Object.fromEntries(functions))
    // This has to come before the answers are merged in, as afterwards each of their keys would be
    // in the module.
    for (const [key, answer] of Object.entries(answers[name] ?? {}))
      if (typeof answer === 'function' && !(key in module))
        host.fail(`The stand-in answers for ${name}.${key}, which no phone has`)
    // By that name Expo's libraries know a module that tells of its events itself.
    modules[name] = createModule(name, Object.assign(module, answers[name], { __expo_module_name__: name }))
  }
  Object.assign(globalThis, {
    expo: {
      EventEmitter,
      SharedObject,
      SharedRef,
      NativeModule,
      modules,
      uuidv4: createId,
      uuidv5: createId,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      reloadAppAsync: async () => null,
    },
  })
}
