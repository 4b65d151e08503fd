/**
 * Portuguese category names ending in {{lang}}, so PT would give 'Cripto-PT'.
 */
export const pickerModal = {
  twitter: {
    crypto: 'Cripto-{{lang}}',
    financial: 'Finanças-{{lang}}',
  },
}
