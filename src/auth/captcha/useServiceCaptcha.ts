import { useEffect, useState } from 'react'
import { serviceCaptcha } from '@/platform/serviceCaptcha'

type Message = { event?: unknown; validate?: unknown }

/** The page belongs to the service, so its messages may have any form. */
function parse(text: string): Message {
  try {
    return Object(JSON.parse(text))
  } catch {
    return {}
  }
}

/** The page's loading state, for a view that is mounted as long as the page. */
export function useServiceCaptcha() {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')

  useEffect(() => {
    if (state !== 'loading') return
    const timer = setTimeout(() => setState('failed'), serviceCaptcha.options?.timeout)
    return () => clearTimeout(timer)
  }, [state])

  const handleMessage = (text: string) => {
    const { event, validate } = parse(text)
    if (event === 'onLoad') setState('shown')
    if (event === 'onSuccess' && typeof validate === 'string') serviceCaptcha.solve(validate)
  }
  return { state, handleMessage, handleRetry: () => setState('loading') }
}
