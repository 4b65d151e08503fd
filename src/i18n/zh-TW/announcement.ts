/**
 * Title text for the announcement screen, in one flat section.
 */
export const announcement = {
  title: 'Announcement',
}
