const alphabet = '0Aa1Bb2Cc3Dd4Ee5Ff6Gg7Hh8Ida1j0Kk1Ll2Mm3Nn4Oo5Pp6Qq7Rr8Ss9Tt0Uu1Vv2Ww3Xx4Yy5Zz6789'

/** A random id that lets the servers detect a repeated order or login. */
export function getIdentity(length = 20): string {
  const count = Math.max(0, Number(length) || 20)
  return Array.from({ length: count }, () => alphabet[Math.floor(Math.random() * alphabet.length)]).join('')
}
