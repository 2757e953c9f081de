export interface Reachability {
  /**
   * Asks whether the address answers at all: now, when the device's line changes, when `refresh` is called, and
   * again and again while there is no answer. A single lost question may be chance, and is told only when the next
   * one is lost as well. The result of `watch` ends it.
   */
  watch(address: string, onResult: (isReachable: boolean, status?: number) => void): () => void
  refresh(): void
}
