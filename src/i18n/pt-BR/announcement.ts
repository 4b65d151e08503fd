/**
 * Portuguese announcement labels, keyed by type plus a number from 0 to 8, where type0 means all.
 */
export const announcement = {
  title: 'Anúncios',
  type0: 'Todos',
  type1: 'Anúncio',
  type2: 'Ao vivo',
  type3: 'Novidades',
  type4: 'Spot',
  type5: 'Margem',
  type6: 'Derivativos',
  type7: 'Eventos',
  type8: 'Copy trade',
}
