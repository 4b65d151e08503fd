import type { WebSocket } from 'ws'

/** Takes a client's frames as records. A client that sends anything else, or asks for the impossible, is let go. */
export const onFrame = <Frame>(socket: WebSocket, take: (frame: Frame) => void) =>
  socket.on('message', (text) => {
    try {
      take(JSON.parse(String(text)))
    } catch {
      socket.close(1003, 'Unreadable')
    }
  })
