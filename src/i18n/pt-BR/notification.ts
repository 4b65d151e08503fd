/**
 * Portuguese title for notifications, read as notification.title.
 */
export const notification = {
  title: 'Notificações',
}
