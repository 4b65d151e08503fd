import { useEffect, useState } from 'react'
import { readPageToken } from './readPageToken'

/** None until the cookie jar has answered. */
export function usePageToken() {
  const [token, setToken] = useState<string>()
  // Without dependencies: who has signed in meanwhile gets the page at the next drawing.
  useEffect(() => {
    readPageToken().then((found) => found && setToken(found))
  })
  return token
}
