/**
 * Simplified Chinese title for notifications, read as notification.title.
 */
export const notification = {
  title: '通知',
}
