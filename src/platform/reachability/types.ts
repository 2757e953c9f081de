export interface Reachability {
  /**
   * Asks whether the address answers at all: now, when the device's line changes, when `refresh` is called, and
   * again and again while there is no answer. Every result is told, also one that changes nothing: others may
   * have taken a single lost request for a lost line. The result of `watch` ends it.
   */
  watch(address: string, onResult: (isReachable: boolean) => void): () => void
  refresh(): void
}
