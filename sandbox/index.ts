import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { serveApp } from './appFiles'
import { BundlerProxy } from './bundler'
import { handleControl } from './control'
import { Platform } from './core/platform'
import { page, send } from './core/send'
import { loadDomains } from './domains'
import { handleFileHost } from './fileHost'
import { handleMapServices } from './mapServices'
import { PlatformApi } from './platformApi'
import { WebPages } from './webPages'

interface SandboxOptions {
  /** 0 takes any free port. */
  port: number
  /** The built app, served at `/`. */
  appFolder?: string
  /** Who reaches it: this machine alone, unless told otherwise. "0.0.0.0" opens it to the network. */
  host?: string
  /** Where a live bundler listens; it then answers for the app instead of the folder. */
  bundler?: string
}

export type Sandbox = Awaited<ReturnType<typeof createSandbox>>

/** Starts one local platform. Each has its own state, clock and faults. */
export async function createSandbox({
  port,
  host = '127.0.0.1',
  appFolder = join(__dirname, '../dist/web'),
  bundler,
}: SandboxOptions) {
  const { domains, failures } = loadDomains()
  for (const failure of failures) console.error(failure)

  const platform = new Platform(new Map(domains.flatMap(domain => Object.entries(domain.policies ?? {}))))
  const api = new PlatformApi(platform, domains)
  const pages = new WebPages(platform, domains)
  const proxy = bundler ? new BundlerProxy(bundler) : undefined

  const reset = (now?: Date) => {
    platform.reset(now)
    for (const seed of domains.flatMap(domain => domain.seedAtStart ?? [])) seed(platform)
  }
  reset()

  const handle = async (request: IncomingMessage, response: ServerResponse) => {
    const url = new URL(`http://sandbox${request.url}`)
    const [, area] = url.pathname.split('/')
    if (area === 'platform') return api.handle(request, response, url)
    if (area === 'sandbox') return handleControl(request, response, url, { platform, reset })
    if (area === 'maps') return handleMapServices(request, response, url, platform)
    if (area === 'storage') return handleFileHost(request, response, url, platform)
    if (area === 'web') return pages.handle(request, response, url)
    return proxy ? proxy.handle(request, response) : serveApp(request, response, appFolder, url.pathname)
  }

  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      console.error(error)
      if (response.headersSent) response.destroy()
      else
        send(
          request,
          response,
          page('Quorvelle', 'The sandbox has failed at this; its console says why.', 500),
        )
    })
  })
  server.keepAliveTimeout = 0 // none: on a busy machine, a connection was closed just as somebody used it again
  server.on('upgrade', (request, socket, head) => {
    if (proxy) proxy.handleUpgrade(request, socket, head)
    else socket.destroy()
  })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, host, resolve)
  })

  const { port: actualPort } = server.address() as AddressInfo
  return {
    url: `http://localhost:${actualPort}`,
    platform,
    reset,
    failures,
    close: () =>
      new Promise<void>(resolve => {
        server.close(() => resolve())
        server.closeAllConnections()
      }),
  }
}
