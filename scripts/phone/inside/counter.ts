/** What the app has done so far: every render that React has committed, and the modules that have run. */
const counted = { renders: 0, modules: 0 }
/** By the names of components: how often the one of that name was rendered that was rendered most. */
const mostByName = new Map<string, number>()

export const countWork = () => ({ ...counted, mostOf: (name: string) => mostByName.get(name) ?? 0 })

/** A component or a view, as React keeps it. */
interface Fiber {
  tag: number
  flags: number
  type: any
  alternate: Fiber | null
  child: Fiber | null
  sibling: Fiber | null
}

/** React's marks for functions and classes, also inside of `memo` and `forwardRef`. */
const COMPONENTS = new Set([0, 1, 11, 14, 15])
const HAS_WORKED = 1

const nameOf = ({ type }: Fiber): string => {
  const inner = type?.type ?? type?.render ?? type
  return type?.displayName || inner?.displayName || inner?.name || 'nameless'
}

/** By both fibers that React keeps for a component, and takes in turns. */
const rendersOf = new WeakMap<Fiber, number>()

function countRender(fiber: Fiber, before: Fiber | null) {
  const renders = 1 + ((before && rendersOf.get(before)) ?? 0)
  for (const twin of [fiber, before]) if (twin) rendersOf.set(twin, renders)
  mostByName.set(nameOf(fiber), Math.max(renders, mostByName.get(nameOf(fiber)) ?? 0))
  counted.renders += 1
}

/** Counts what a commit has rendered. Where a component still has the same children, nothing below it has changed. */
function countRenders(fiber: Fiber, before: Fiber | null) {
  if (COMPONENTS.has(fiber.tag) && (!before || fiber.flags & HAS_WORKED)) countRender(fiber, before)
  if (before && before.child === fiber.child) return
  for (let child = fiber.child; child; child = child.sibling) countRenders(child, child.alternate)
}

type Define = (factory: (...needed: unknown[]) => unknown, ...rest: unknown[]) => void

/** React tells its developer tools of every commit, also in a release; the bundler hands each module to `__d`. */
export function installCounter() {
  let define: Define
  Object.defineProperty(globalThis, '__d', {
    set: (value: Define) => (define = value),
    get:
      (): Define =>
      (factory, ...rest) =>
        define(
          (...needed) => {
            counted.modules += 1
            return factory(...needed)
          },
          ...rest,
        ),
  })
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: (renderer: number, { current }: { current: Fiber }) =>
        countRenders(current, current.alternate),
      onCommitFiberUnmount() {},
      onPostCommitFiberRoot() {},
    },
  })
}
