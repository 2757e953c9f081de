/** Lets a limited number of callers in at a time; the others wait in the order in which they came. */
export class Semaphore {
  counter = 0
  readonly waiting: (() => void)[] = []

  constructor(readonly max = 1) {}

  acquire(): Promise<void> {
    if (this.counter < this.max) {
      this.counter += 1
      return Promise.resolve()
    }
    return new Promise(resolve => this.waiting.push(resolve))
  }

  release(): void {
    this.counter -= 1
    if (this.counter >= this.max) return
    const enter = this.waiting.shift()
    if (!enter) return
    this.counter += 1
    enter()
  }
}
