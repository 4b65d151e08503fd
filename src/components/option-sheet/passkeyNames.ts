export type PasskeyNames = {
  /** The passkey being edited. */
  getName_edit(): string
  getCredentialId_edit(): string
  updatePasskeyName(change: { credentialId: string; name: string }): void
}

/** The store of the passkeys stands floors above the kit and moves in here when it is made. */
export const passkeyNames: { store?: PasskeyNames } = {}
