/** Changes that have left and wait for their answers. */
const underWay = new Set<Promise<void>>()

/** Called when a change leaves; the result, when it has ended. */
export function startChange(): () => void {
  let end = () => {}
  const change = new Promise<void>(resolve => (end = resolve))
  underWay.add(change)
  return () => {
    underWay.delete(change)
    end()
  }
}

/** For what cuts every request, such as a new start of the app: what people have just saved gets through first. */
export const untilChangesEnd = (): Promise<unknown> => Promise.all(underWay)
