/** Hands out a fixed number of places, so that heavy jobs run side by side only as far as the machine goes. */
export class Slots {
  private waiting: { size: number; start: () => void }[] = []
  private free: number

  constructor(private total: number) {
    this.free = total
  }

  async use<T>(size: number, job: () => Promise<T>): Promise<T> {
    const taken = Math.min(size, this.total) // on a small machine a heavy job has it to itself
    await new Promise<void>(start => {
      this.waiting.push({ size: taken, start })
      this.serve()
    })
    try {
      return await job()
    } finally {
      this.free += taken
      this.serve()
    }
  }

  /** Strictly in order: a heavy job must not wait for ever while light ones slip past it. */
  private serve() {
    for (let next = this.waiting[0]; next && next.size <= this.free; next = this.waiting[0]) {
      this.waiting.shift()
      this.free -= next.size
      next.start()
    }
  }
}
