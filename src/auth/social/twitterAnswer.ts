export type TwitterGrant = { oauthToken?: string; oauthVerifier?: string }

function decoded(address: string) {
  try {
    return decodeURIComponent(address)
  } catch {
    return address // A stray "%" is no reason to give up.
  }
}

/** Reads the user's choice from a loaded address; undefined while they are still on Twitter's own pages. */
export function twitterAnswer(loaded: string): TwitterGrant | 'denied' | undefined {
  const address = decoded(loaded)
  if (!address.includes('oauth_verifier')) return address.includes('denied') ? 'denied' : undefined
  const pieces = address.slice(address.indexOf('?') + 1).split('&')
  const fields = Object.fromEntries(pieces.map((piece) => piece.split('=')))
  return { oauthToken: fields.oauth_token, oauthVerifier: fields.oauth_verifier }
}
