import { useState } from 'react'
import { buildConfig } from '@/platform/buildConfig'
import { usePageToken } from '../usePageToken'
import { WebScreen } from '../WebScreen'

export function C2cPage() {
  const token = usePageToken()
  // Taken once: a changed address would load the page again.
  const [source] = useState(() => `${buildConfig.SINGLE_PAGE_DOMAIN}/c2c/?${Date.now()}`)
  return <WebScreen title="C2C" source={token && source} token={token} />
}
