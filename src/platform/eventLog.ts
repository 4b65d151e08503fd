import { buildConfig, fullAddress } from './buildConfig'

export type EventFacts = Record<string, string | number | boolean | undefined>

/** Tells the event service that something happened. A build that names no service tells nobody. */
export async function sendEvent(name: string, facts: EventFacts = {}): Promise<void> {
  const address = buildConfig.EVENT_LOG_URL
  if (!address) return
  const body = JSON.stringify({ name, facts, time: Date.now() })
  await fetch(fullAddress(address), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body,
  }).catch(() => {})
}
