import { buildConfig, fullAddress } from './buildConfig'

export type EventFacts = Record<string, string | number | boolean | undefined>

/** Sends an analytics event. Does nothing in a build without an event service. */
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
