import type { Page } from 'playwright-core'

/** What somebody sees when nothing loads and nothing moves any more. */
export interface Sight {
  words: string[]
  /** What a screen may do without for a while: filters, and the number in a tab's name. */
  extras: string[]
  /** How many things say that they still load. */
  loading: number
  /** What was asked for that since the line was last changed. */
  questions: string[]
}

declare global {
  interface Window {
    __line: {
      /** From now on, this kind of question stays without an answer. */
      silence: (question?: string) => void
      settle: () => Promise<Sight>
    }
  }
}

const AT_START = 'silentAtStart'

/**
 * Lets one kind of question stay without an answer; "GET /leaves/7" and "GET /leaves/8" are of one kind. It is done in
 * the page itself: a browser whose requests are held up from outside loads the whole app anew each time.
 */
function installLine(atStart: string) {
  const { fetch: ask, requestIdleCallback, setTimeout } = window // the real ones: the clock is moved on
  let silent = sessionStorage.getItem(atStart) ?? undefined
  sessionStorage.removeItem(atStart)
  let questions = new Set<string>()
  const underway = new Set<object>()

  const kindOf = (url: string, { method = 'GET', body }: RequestInit) => {
    const { pathname } = new URL(url, location.href)
    if (!pathname.startsWith('/platform/') || pathname.endsWith('/livez')) return undefined
    const operation = /"operationName":"(\w+)"/.exec(String(body))?.[1]
    return operation ?? `${method} ${pathname.replace('/platform', '').replace(/\d[\d-]*/g, '…')}`
  }
  window.fetch = (input, options = {}) => {
    const kind = kindOf(input instanceof Request ? input.url : String(input), options)
    if (!kind) return ask(input, options)
    questions.add(kind)
    if (kind === silent) {
      const { signal } = options
      return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)))
    }
    const question = { kind }
    underway.add(question)
    const answer = ask(input, options)
    const isWhole = answer.then(response => response.clone().arrayBuffer())
    isWhole.catch(() => {}).finally(() => underway.delete(question))
    return answer
  }

  const loaded = new WeakSet<EventTarget>()
  for (const end of ['load', 'error']) {
    document.addEventListener(end, ({ target }) => target && loaded.add(target), true)
  }
  const findLoading = () => [
    ...[...underway].map(question => JSON.stringify(question)),
    ...Array.from(document.scripts, ({ src }) => src).filter(
      (src, index) => src && !loaded.has(document.scripts[index]!),
    ),
  ]

  const isSeen = (element: Element | null) =>
    !!element && !element.closest('[inert]') && element.checkVisibility({ visibilityProperty: true })
  const look = () => {
    const words = new Set<string>()
    const extras = new Set<string>()
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const { parentElement: parent, textContent } = texts.currentNode
      // Time goes by, and a long text is cut where the answer says that came last.
      const text = (textContent ?? '').trim().replace(/\d+/g, '…').slice(0, 40)
      if (!/\p{L}{3}/u.test(text) || !isSeen(parent)) continue
      const isFilter = !!parent?.closest('[data-testid=quick-filters]')
      const withoutNumber = parent?.closest('[role=tab]') ? text.replace(' (…)', '') : text
      if (isFilter || withoutNumber !== text) extras.add(text)
      if (isFilter) continue
      const isPress = parent?.closest('button, [role=button]') // a dead button is a loss, too
      words.add(isPress ? `[${withoutNumber}]` : withoutNumber)
    }
    const breathing = document.getAnimations().filter(({ effect }) => {
      const target = effect instanceof KeyframeEffect ? effect.target : null
      return effect?.getTiming().iterations === Infinity && isSeen(target)
    })
    return { words: [...words], extras: [...extras], loading: breathing.length, questions: [...questions] }
  }

  window.__line = {
    silence(question) {
      silent = question
      questions = new Set()
    },
    /** On a busy machine, it takes longer. */
    async settle() {
      let last = ''
      const end = performance.now() + 90_000
      for (let still = 0; ;) {
        if (performance.now() > end) throw new Error(`Never comes to rest: ${findLoading().join()} ${last}`)
        await new Promise(resolve => setTimeout(resolve, 40))
        await new Promise(resolve => requestIdleCallback(resolve, { timeout: 200 }))
        const sight = look()
        const text = findLoading().length > 0 ? '' : JSON.stringify(sight)
        still = text && text === last ? still + 1 : 0
        if (still === 3) return sight
        last = text
      }
    },
  }
}

/** A line on which one question at a time stays without an answer. The page must not be open yet. */
export async function openSilentLine(page: Page) {
  await page.addInitScript(installLine, AT_START)
  return {
    /** Nothing is silent without a question. */
    silence: (question?: string) => page.evaluate(kind => window.__line.silence(kind), question),
    /** Decides what the app can't ask when it is opened the next time. */
    silenceAtStart: (question: string) =>
      page.evaluate(([key, kind]) => sessionStorage.setItem(key, kind), [AT_START, question] as const),
    /** What is to be seen once everything has come that will come. */
    settle: () => page.evaluate(() => window.__line.settle()),
  }
}
