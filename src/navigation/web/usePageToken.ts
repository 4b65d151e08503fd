import { useEffect, useState } from 'react'
import { readPageToken } from './readPageToken'

/** Undefined until the cookies have been read. */
export function usePageToken() {
  const [token, setToken] = useState<string>()
  // No dependency list: a user who has signed in meanwhile gets the page at the next render.
  useEffect(() => {
    readPageToken().then((found) => found && setToken(found))
  })
  return token
}
