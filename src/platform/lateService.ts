/**
 * A service whose library is heavy and loads only once the service is started. Calls made before that wait,
 * and run in the order in which they were made.
 */
export function createLateService<Configuration, Library>(
  load: (configuration: Configuration) => Promise<Library>,
) {
  let begin: (configuration: Configuration) => void
  const library = new Promise<Configuration>(resolve => (begin = resolve)).then(load)
  return {
    /** Fails when the library can't be loaded or set up; the calls that waited are then lost. */
    start: async (configuration: Configuration) => {
      begin(configuration)
      await library
    },
    call: <Answer>(action: (library: Library) => Answer) => library.then(action),
  }
}
