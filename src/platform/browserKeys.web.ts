/** Non-extractable keys, stored by name in the browser's database. */
const open = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('yavro-keys', 1)
    // Runs only where the database doesn't exist yet. The store has no key path, so each put names
    // its key separately.
    request.onupgradeneeded = () => request.result.createObjectStore('keys')
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/**
 * Opens a connection for this one request and closes it whether the request succeeds or fails.
 */
async function run<T>(mode: IDBTransactionMode, work: (keys: IDBObjectStore) => IDBRequest<T>) {
  const database = await open()
  try {
    return await new Promise<T>((resolve, reject) => {
      const request = work(database.transaction('keys', mode).objectStore('keys'))
      request.onsuccess = () => resolve(request.result)
      request.onerror = () => reject(request.error)
    })
  } finally {
    database.close()
  }
}

export const browserKeys = {
  // An unknown name gives undefined, not an error.
  get: <Key>(name: string) => run<Key | undefined>('readonly', (keys) => keys.get(name)),
  put: (name: string, key: CryptoKey | CryptoKeyPair) => run('readwrite', (keys) => keys.put(key, name)),
  remove: (name: string) => run('readwrite', (keys) => keys.delete(name)),
}

/**
 * Each byte becomes one character below 256, the range that `btoa` accepts: the bytes 1, 2, 3 give
 * "AQID".
 */
export const toBase64 = (bytes: ArrayBuffer | Uint8Array) =>
  btoa(Array.from(new Uint8Array(bytes), (byte) => String.fromCharCode(byte)).join(''))

export const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0))
