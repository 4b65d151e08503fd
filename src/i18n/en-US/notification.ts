export const notification = {
  title: 'Notifications',
}
