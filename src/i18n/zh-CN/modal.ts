/**
 * A single Simplified Chinese call to join, read as modal.popup.join.
 */
export const modal = {
  popup: {
    join: '立即参与',
  },
}
