import { buildConfig, fullAddress } from './buildConfig'

export type RemoteFlags = Record<string, string | number | boolean>

const timeout = 10_000

/** The remote switches as the service now has them; null in a build that names no service. */
export async function fetchRemoteFlags(): Promise<RemoteFlags | null> {
  const address = buildConfig.REMOTE_FLAGS_URL
  if (!address) return null
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  try {
    const answer = await fetch(fullAddress(address), { signal: abort.signal })
    if (!answer.ok) throw new Error(`Remote switches: status ${answer.status}`)
    const flags = await answer.json()
    if (typeof flags !== 'object' || flags === null) throw new Error('Remote switches: no table')
    return flags
  } finally {
    clearTimeout(timer)
  }
}
