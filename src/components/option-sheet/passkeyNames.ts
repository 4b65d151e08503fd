type PasskeyNames = {
  /** The passkey being edited. */
  getName_edit(): string
  getCredentialId_edit(): string
  updatePasskeyName(change: { credentialId: string; name: string }): void
}

/** The kit may not import the passkey store, so that store registers itself here when it is created. */
export const passkeyNames: { store?: PasskeyNames } = {}
