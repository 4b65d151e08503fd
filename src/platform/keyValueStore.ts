/*
 * Stores text by key in AsyncStorage, behind a type that names the calls callers may use.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'

export type KeyValueStore = {
  /**
   * Null means that nothing is stored under the key.
   */
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
  multiSet(pairs: [string, string][]): Promise<void>
}

export const keyValueStore: KeyValueStore = AsyncStorage
