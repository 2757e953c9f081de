import type { PDFDocumentProxy } from 'pdfjs-dist'
import { useEffect, useRef } from 'react'

import { useEffectEvent } from '../useEffectEvent'
import type { PdfViewProps } from './types'

async function open(uri: string) {
  const [{ getDocument }] = await Promise.all([
    import('pdfjs-dist'),
    // Loaded beside it, the worker runs in the page and needs no file of its own on the server.
    import('pdfjs-dist/build/pdf.worker.mjs'),
  ])
  return getDocument({ url: uri, useSystemFonts: true })
}

async function drawPages(pdf: PDFDocumentProxy, container: HTMLElement) {
  const sharpness = window.devicePixelRatio
  for (let number = 1; number <= pdf.numPages; number += 1) {
    const page = await pdf.getPage(number)
    const { width } = page.getViewport({ scale: 1 })
    const viewport = page.getViewport({ scale: (container.clientWidth / width) * sharpness })
    const canvas = document.createElement('canvas')
    canvas.width = viewport.width
    canvas.height = viewport.height
    canvas.style.cssText = 'display: block; width: 100%; margin-bottom: 10px'
    canvas.setAttribute('role', 'img')
    canvas.setAttribute('aria-label', `${number} / ${pdf.numPages}`)
    container.append(canvas)
    await page.render({ canvas, viewport }).promise
  }
}

export function PdfView({ uri, onLoaded, onFailed }: PdfViewProps) {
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
      if (isOver) return
      await drawPages(pdf, place)
      if (!isOver) tellLoaded()
    }
    draw().catch(() => !isOver && tellFailed())
    return () => {
      isOver = true
      place.replaceChildren()
      void loading.then(task => task.destroy())
    }
  }, [uri])

  return <div ref={container} style={{ flex: 1, minHeight: 0, overflowY: 'auto' }} />
}
