/**
 * English texts for price alerts: the list, the choice of type and frequency, and the questions
 * before deleting. The limit of 20 in `maxlimit` is written into the text rather than filled in,
 * so it has to be changed by hand if the limit changes.
 */
export const alert = {
  titleBar: 'Alerts',
  deleteAll: 'Delete All',
  createAlert: 'Create Alert',
  price: 'Price (USDT)',
  typeSheet: {
    title: 'Type',
    priceRise: 'Price rises to',
    priceDrop: 'Price drops to',
  },
  frequencySheet: {
    title: 'Frequency',
    once: 'Only Once',
    hour24: 'Once in 24 hours',
    hour12: 'Once in 12 hours',
  },
  dialog: {
    deleteAll: 'Are you sure you want to delete all the alert?',
    delete: 'Are you sure you want to delete the alert?',
  },
  toast: {
    maxlimit: "You've reached the limit. You can only create a maximum of 20 price alerts.",
  },
  emptyPrice: 'Please enter price',
}
