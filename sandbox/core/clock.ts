/** The platform's own time: the real one, or one that a test has set and that runs on from there. */
export class Clock {
  private offset = 0

  now(): Date {
    return new Date(Date.now() + this.offset)
  }

  set(now: Date) {
    this.offset = now.getTime() - Date.now()
  }

  reset() {
    this.offset = 0
  }
}
