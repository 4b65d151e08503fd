export const pickerModal = {
  twitter: {
    crypto: 'Crypto-{{lang}}',
    financial: 'Financial-{{lang}}',
  },
}
