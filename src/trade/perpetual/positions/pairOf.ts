/** Base and quote coin of a row's contract. Both are empty for an unknown contract. */
export function pairOf({ aliasPair = [] }: { aliasPair?: string[] }) {
  const [name = '', quote = ''] = aliasPair
  return { name, quote, title: `${name}/${quote}` }
}
