const { WebSocket } = globalThis

/** Records what comes from outside to the sockets that the app opens from now on. */
export function watchSockets() {
  const came = { frames: [] as string[], closes: 0 }
  globalThis.WebSocket = class extends WebSocket {
    constructor(address: string | URL) {
      super(address)
      this.addEventListener('message', ({ data }) => came.frames.push(data))
      this.addEventListener('close', () => {
        came.closes += 1
      })
    }
  }
  return came
}
