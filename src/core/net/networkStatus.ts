import { makeAutoObservable } from 'mobx'

class NetworkStatus {
  /** Null when the device can't tell, which counts as not connected. */
  isConnect: boolean | null = true

  constructor() {
    makeAutoObservable(this)
  }

  setIsConnect(isConnect: boolean | null) {
    this.isConnect = isConnect
  }
}

export const networkStatus = new NetworkStatus()
