/**
 * The account name that the servers use: an e-mail address as it is, or the dialling code followed by the
 * phone number without leading zeros.
 */
export const accountName = (account: string, countryCode?: number | string | null) =>
  countryCode ? `${countryCode}${account.replace(/\b0+/g, '')}` : account
