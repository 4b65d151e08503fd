/**
 * A single Portuguese label for joining, read as modal.popup.join.
 */
export const modal = {
  popup: {
    join: 'Participar',
  },
}
