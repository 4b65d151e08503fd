import type { WebSocket } from 'ws'

/**
 * Parses a client's frames as records. A client that sends anything else, or an invalid request, is
 * disconnected.
 */
export const onFrame = <Frame>(socket: WebSocket, take: (frame: Frame) => void) =>
  socket.on('message', (text) => {
    try {
      take(JSON.parse(String(text)))
    } catch {
      socket.close(1003, 'Unreadable')
    }
  })
