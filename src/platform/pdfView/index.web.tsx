import type { PDFDocumentProxy, PDFPageProxy, RenderTask } from 'pdfjs-dist'
import { useEffect, useRef } from 'react'

import { useEffectEvent } from '../useEffectEvent'
import type { PdfViewProps } from './types'

async function open(uri: string) {
  const [{ getDocument }] = await Promise.all([
    // The usual build runs in browsers of the latest months only.
    import('pdfjs-dist/legacy/build/pdf.mjs'),
    // Loaded beside it, the worker runs in the page and needs no file of its own on the server.
    import('pdfjs-dist/legacy/build/pdf.worker.mjs'),
  ])
  return getDocument({ url: uri, useSystemFonts: true })
}

/** What a screen reader says of a page, which is a picture to it; of one without a text, its number. */
async function readText(page: PDFPageProxy) {
  const { items } = await page.getTextContent()
  const text = items.map(item => ('str' in item ? item.str : '')).join(' ')
  return text.replace(/\s+/g, ' ').trim() || String(page.pageNumber)
}

/** A page of the right shape that is drawn while `show` says so; far away it gives its memory back. */
async function createPage(page: PDFPageProxy) {
  const { width, height } = page.getViewport({ scale: 1 })
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 0
  canvas.style.cssText = `display: block; width: 100%; aspect-ratio: ${width} / ${height}; margin-bottom: 10px; background: white`
  canvas.setAttribute('role', 'img')
  canvas.setAttribute('aria-label', await readText(page))

  let drawing: RenderTask | undefined
  const show = async (isNear: boolean) => {
    if (!isNear) {
      drawing?.cancel()
      drawing = undefined
      canvas.width = canvas.height = 0
    } else if (!drawing) {
      const viewport = page.getViewport({ scale: (canvas.clientWidth / width) * window.devicePixelRatio })
      canvas.width = viewport.width
      canvas.height = viewport.height
      drawing = page.render({ canvas, viewport })
      await drawing.promise
    }
  }
  return { canvas, show }
}

/** Lays all pages out, and draws those that can be seen and their neighbours. */
async function drawPages(pdf: PDFDocumentProxy, container: HTMLElement, onFirstPage: () => void) {
  const pages = new Map<Element, Awaited<ReturnType<typeof createPage>>>()
  const observer = new IntersectionObserver(
    entries => {
      for (const { target, isIntersecting } of entries) {
        pages
          .get(target)
          ?.show(isIntersecting)
          .catch(() => {}) // scrolled past before it stood
      }
    },
    { root: container, rootMargin: '100% 0px' },
  )
  for (let number = 1; number <= pdf.numPages; number += 1) {
    const page = await createPage(await pdf.getPage(number))
    container.append(page.canvas)
    if (number === 1) {
      await page.show(true)
      onFirstPage()
    }
    pages.set(page.canvas, page)
    observer.observe(page.canvas)
  }
}

export function PdfView({ uri, maxWidth, onLoaded, onFailed }: PdfViewProps) {
  const container = useRef<HTMLDivElement>(null)
  const tellLoaded = useEffectEvent(onLoaded)
  const tellFailed = useEffectEvent(onFailed)

  useEffect(() => {
    const place = container.current
    if (!place) return
    const loading = open(uri)
    let isOver = false
    const draw = async () => {
      const pdf = await (await loading).promise
      if (!isOver) await drawPages(pdf, place, () => !isOver && tellLoaded())
    }
    draw().catch(() => !isOver && tellFailed())
    return () => {
      isOver = true
      place.replaceChildren()
      loading.then(task => task.destroy()).catch(() => {})
    }
  }, [uri])

  const paddingInline = `max(0px, 50% - ${maxWidth / 2}px)` // a mouse scrolls the pages beside them, too
  return <div ref={container} style={{ flex: 1, minHeight: 0, overflowY: 'auto', paddingInline }} />
}
