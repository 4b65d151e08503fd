/** The coins of a row's contract. Of a contract that the engine doesn't know, both are empty. */
export function pairOf({ aliasPair = [] }: { aliasPair?: string[] }) {
  const [name = '', quote = ''] = aliasPair
  return { name, quote, title: `${name}/${quote}` }
}
