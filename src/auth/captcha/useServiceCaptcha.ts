import { useEffect, useState } from 'react'
import { serviceCaptcha } from '@/platform/serviceCaptcha'

type Message = { event?: unknown; validate?: unknown }

/** The page is the service's: anything may come out of it. */
function parse(text: string): Message {
  try {
    return Object(JSON.parse(text))
  } catch {
    return {}
  }
}

/** How far the page has come, for a view that lives as long as the page. */
export function useServiceCaptcha() {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')

  useEffect(() => {
    if (state !== 'loading') return
    const patience = setTimeout(() => setState('failed'), serviceCaptcha.options?.timeout)
    return () => clearTimeout(patience)
  }, [state])

  const handleMessage = (text: string) => {
    const { event, validate } = parse(text)
    if (event === 'onLoad') setState('shown')
    if (event === 'onSuccess' && typeof validate === 'string') serviceCaptcha.solve(validate)
  }
  return { state, handleMessage, handleRetry: () => setState('loading') }
}
