export const modal = {
  popup: {
    join: 'Join',
  },
}
