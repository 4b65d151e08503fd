/**
 * The name of an account at the servers: an e-mail address as it is, a phone number behind its dialling code and
 * without the zeros in front.
 */
export const accountName = (account: string, countryCode?: number | string | null) =>
  countryCode ? `${countryCode}${account.replace(/\b0+/g, '')}` : account
