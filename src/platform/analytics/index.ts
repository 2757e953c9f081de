import { createLateService } from '../lateService'

type Property = string | number | boolean | string[]

const amplitude = createLateService(async ({ key, optOut }: { key: string; optOut: boolean }) => {
  const library = await import('@amplitude/analytics-react-native')
  // Not awaited: what is called before it has finished waits inside the library.
  library.init(key, undefined, { optOut, trackingSessionEvents: true })
  return library
})

const call = (action: Parameters<typeof amplitude.call<unknown>>[0]) =>
  void amplitude.call(action).catch(() => {})

/** Product analytics. The library runs on the phone and in the browser alike; what is called before `start` waits for it. */
export const analytics = {
  start: amplitude.start,
  /** Resolves when the event has been sent, which is not before the line is back when there is none. */
  track: async (name: string, properties?: Record<string, unknown>): Promise<void> => {
    await amplitude.call(library => library.track(name, properties).promise)
  },
  setOptOut: (optOut: boolean) => call(library => library.setOptOut(optOut)),
  setUserId: (id: string) => call(library => library.setUserId(id)),
  identify: (properties: Record<string, Property>) =>
    call(library => {
      const identity = new library.Identify()
      for (const [name, value] of Object.entries(properties)) identity.set(name, value)
      library.identify(identity)
    }),
  setGroup: (type: string, names: string[]) => call(library => library.setGroup(type, names)),
}
