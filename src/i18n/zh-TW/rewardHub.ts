/**
 * Reward hub texts, covering the daily check-in before and after it is done and the bonus dialog.
 */
export const rewardHub = {
  header: 'Reward Hub',
  checkIn: {
    title: 'Check in daily to receive bonus',
    subtitle: 'Bonus can be use to offset trading fees.',
    button: 'Check In',
    alreadyButton: 'Checked in',
  },
  getBonus: {
    title: "You've gotten bonus worth",
    confirm: 'Ok',
  },
}
