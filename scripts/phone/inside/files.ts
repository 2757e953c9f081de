import { SharedObject } from './expo'
import { host, ownBytes } from './host'

const HOME = 'file:///data/user/0/com.quorvelle.mobile/'

export const folders = {
  documentDirectory: `${HOME}files/`,
  cacheDirectory: `${HOME}cache/`,
  bundleDirectory: 'asset:///',
}

const { files } = host.memory

class Path extends SharedObject {
  readonly uri: string
  constructor(uri: string) {
    super()
    this.uri = String(uri)
    if (!/^(file|content|asset):/.test(this.uri)) throw new Error(`Not the address of a file: ${uri}`)
  }
  validatePath() {}
}

export class FileSystemFile extends Path {
  get exists() {
    return files.has(this.uri)
  }
  get size() {
    return files.get(this.uri)?.length ?? 0
  }
  get type() {
    return ''
  }
  create() {
    files.set(this.uri, new Uint8Array())
  }
  delete() {
    if (!files.delete(this.uri)) throw new Error('Unable to delete a file that does not exist')
  }
  write(content: string | Uint8Array) {
    files.set(this.uri, typeof content === 'string' ? host.toBytes(content) : content)
  }
  bytesSync() {
    const bytes = files.get(this.uri)
    if (!bytes) throw new Error(`No such file: ${this.uri}`)
    if (bytes.length === 0) host.fail(`An empty file is sent: ${this.uri}`)
    return ownBytes(bytes)
  }
  /** A drive streams its files, and the library takes a stream for a file of no length. */
  async copy(to: FileSystemFile) {
    files.set(to.uri, this.uri.startsWith('content:') ? new Uint8Array() : this.bytesSync())
  }
  async bytes() {
    return this.bytesSync()
  }
  async text() {
    return host.toText(this.bytesSync())
  }
}

/** A folder is an address that ends with a stroke. */
export class FileSystemDirectory extends Path {
  constructor(uri: string) {
    super(uri.replace(/\/?$/, '/'))
  }
  get exists() {
    return [...files.keys()].some(uri => uri.startsWith(this.uri))
  }
  create({ idempotent = false } = {}) {
    if (this.exists && !idempotent) throw new Error('Unable to create a directory that exists')
    files.set(this.uri, new Uint8Array())
  }
  delete() {
    for (const uri of files.keys()) if (uri.startsWith(this.uri)) files.delete(uri)
  }
}

export async function downloadFileAsync(url: string, to: FileSystemFile) {
  const { status, body } = await host.ask({ url, method: 'GET', headers: [], redirect: 'follow' })
  if (status < 200 || status > 299) throw new Error(`Unable to download a file: the status is ${status}`)
  files.set(to.uri, body)
  return to.uri
}

/** Another library's way to copy, which reads streams to their end. */
export function copyStream(from: string, to: string, done: () => void) {
  files.set(to, new FileSystemFile(from).bytesSync())
  done()
}

/** Where the libraries leave their copies of what was chosen. */
export const pickersFolder = (name: string) => `${folders.cacheDirectory}${name}`

/** What a person finds when the app asks for a file or a picture. */
export function pick(name: string, mimeType: string, place: string, endingOfCopy?: string) {
  const [ending = '.'] = /\.[^.]*$/.exec(endingOfCopy ?? name) ?? [] // as its library names the copy
  const uri = `${place}/${files.size}${ending}`
  files.set(uri, host.toBytes(`%PDF-1.4 ${name}`))
  return {
    canceled: false,
    assets: [{ uri, name, fileName: name, mimeType, size: 20, width: 10, height: 10, type: 'image' }],
  }
}
