/*
 * Guards the HTTP upgrade: a socket is opened only for a known path, while sockets are not
 * refused, and with a query that holds a time and the matching md5 signature. The time may differ
 * from the server's clock by less than ten minutes either way. Others get a plain 403 before any
 * handshake.
 */
import type { Server } from 'node:http'
import { WebSocketServer } from 'ws'
import type { Exchange } from '../Exchange'
import { settings } from '../settings'
import { md5 } from '../Users'

const maxClockSkew = 10 * 60 * 1000

const isSigned = (search: string) => {
  // Without a match `sign` is undefined, which equals no digest, so a misshapen query is refused.
  const [, time, sign] = /^t=(\d+)&sign=(\w+)$/.exec(search) ?? []
  return (
    sign === md5(`t=${time}&key=${settings.socketSignPhrase}`) &&
    Math.abs(Date.now() - Number(time)) < maxClockSkew
  )
}

/** Accepts sockets with a signed URL and routes each to its channel. */
export function takeSockets(server: Server, exchange: Exchange) {
  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, stream, head) => {
    // An error without a listener would end the process.
    stream.on('error', () => stream.destroy())
    const [path = '', search = ''] = (request.url ?? '').split('?')
    const channel = { '/wsquote': exchange.quotes, '/messager': exchange.messages }[path]
    if (!channel || exchange.faults.areSocketsRefused || !isSigned(search)) {
      return stream.end('HTTP/1.1 403 Forbidden\r\n\r\n')
    }
    sockets.handleUpgrade(request, stream, head, (socket) => {
      socket.on('error', () => socket.terminate())
      channel.take(socket)
    })
  })
}
