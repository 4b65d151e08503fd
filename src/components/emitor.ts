import { DeviceEventEmitter } from 'react-native'

export const EMIT_TYPE = { BACK_TYPE: 'back_type' }

type Handler = (payload: never) => void

/** A channel on the app-wide event bus. */
export function emitor(name: string) {
  let registration: { remove(): void } | undefined
  return {
    /** An earlier handler stays on the bus; `off` takes only this one. */
    on(handler: Handler, event = name) {
      registration = DeviceEventEmitter.addListener(event, handler as (payload: unknown) => void)
    },
    emit(payload: unknown, event = name) {
      DeviceEventEmitter.emit(event, payload)
    },
    off() {
      registration?.remove()
      registration = undefined
    },
  }
}
