import { createHmac, timingSafeEqual } from 'node:crypto'

/** Signs the addresses of files: a picture is fetched without headers, so its address has to prove itself. */
export class Signer {
  constructor(private key: Buffer) {}

  sign(path: string): string {
    return `${path}?signature=${this.signature(path)}`
  }

  hasSigned(path: string, signature: unknown): boolean {
    const expected = Buffer.from(this.signature(path))
    const given = Buffer.from(typeof signature === 'string' ? signature : '')
    return expected.length === given.length && timingSafeEqual(expected, given)
  }

  private signature(path: string) {
    return createHmac('sha256', this.key).update(path).digest('base64url')
  }
}
