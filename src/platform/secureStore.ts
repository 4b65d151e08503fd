import * as SecureStore from 'expo-secure-store'

/** Secrets by service and name, kept by the phone's key chain or key store. */
export type SecureStoreLayer = {
  get(service: string, name: string): Promise<string | null>
  set(service: string, name: string, value: string): Promise<void>
  remove(service: string, name: string): Promise<void>
}

export const secureStore: SecureStoreLayer = {
  get: (keychainService, name) => SecureStore.getItemAsync(name, { keychainService }),
  set: (keychainService, name, value) => SecureStore.setItemAsync(name, value, { keychainService }),
  remove: (keychainService, name) => SecureStore.deleteItemAsync(name, { keychainService }),
}
