/**
 * Simplified Chinese category names, each ending in a hyphen and {{lang}}.
 */
export const pickerModal = {
  twitter: {
    crypto: '区块链-{{lang}}',
    financial: '金融-{{lang}}',
  },
}
