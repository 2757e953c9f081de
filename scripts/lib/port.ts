import { connect, createServer, type AddressInfo } from 'node:net'
import { Advice } from './command'

/** One that nobody uses, for what people don't open themselves. */
export const anyFreePort = () =>
  new Promise<number>(resolve => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as AddressInfo
      server.close(() => resolve(port))
    })
  })

/** The port that `PORT` names. Asked for first: whoever has waited a minute for a build wants to see the app then. */
export async function chosenPort(): Promise<number> {
  const port = Number(process.env.PORT || 4100)
  if (!Number.isInteger(port) || port < 1 || port > 65_535)
    throw new Advice(`"${process.env.PORT}" is no port. Choose one between 1024 and 65535: PORT=4100.`)
  if (await isAnswering(port))
    throw new Advice(
      `Port ${port} is taken, perhaps by the app in another terminal. Choose another one with PORT=${port + 100}.`,
    )
  return port
}

/** Asking beats trying to listen: some systems let two programs share a port, and the first goes on answering. */
const isAnswering = (port: number) =>
  new Promise<boolean>(resolve => {
    const socket = connect({ port, host: 'localhost' })
    const settle = (answers: boolean) => {
      socket.destroy()
      resolve(answers)
    }
    socket.once('connect', () => settle(true)).once('error', () => settle(false))
  })
