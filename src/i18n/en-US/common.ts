/**
 * English texts for outcomes and empty lists. The keys `0` and `1` stand for failure and success,
 * and the `no...` keys are looked up by a name joined to `common.`, so they can't be renamed
 * freely.
 */
export const common = {
  '0': 'Action Failed',
  '1': 'Action completed successfully',
  activity: 'Activity',
  noData: 'No Available Data',
  noOrder: 'No pending orders',
  noPosition: 'No positions',
  noRecord: 'No records within the past three months',
  noFunds: 'No Funds',
  addFavors: 'Add to Favorites',
  noAlert: 'No Alerts',
}
