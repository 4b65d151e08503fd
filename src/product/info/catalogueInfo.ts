import type { InfoLine, Texts } from './InfoLine'

const facts = {
  issueTime: 'publicTime',
  issueAmount: 'publicTotal',
  whitePaper: 'shu',
  blockchainQuery: 'publicSearch',
  website: 'publicWeb',
}

/** What the catalogue knows of a margin or Flarion product. `heading` names the title of its description. */
export function catalogueInfo(code: string, heading: 'about' | 'introduction', { t, has, text }: Texts) {
  const label = (name: string) => t(`productInfoKey.${name}`)
  // A future's code ends in its month, such as NQ2309; its texts are keyed by the letters alone.
  const key = code.replace('1808', '')
  const letters = key.replace(/\d/g, '')
  const hasOwnTexts = has(`${key}.name`)
  const hours = hasOwnTexts ? key : letters

  const sections: InfoLine[] = []
  if (has(`${key}.publicTime`) && has(`${key}.shu`)) {
    const rows = Object.entries(facts).map(([name, field]) => ({
      title: label(name),
      value: text(`${key}.${field}`),
    }))
    sections.push({ heading: label('info') }, ...rows)
  }
  if (has(`${key}.dec`)) sections.push({ heading: label(heading) }, { paragraph: text(`${key}.dec`) })
  const tradeHours = text(`${hours}.tradeTime`) || text(`${hours}.buyTime`)
  return { key, letters, hasOwnTexts, tradeHours, sections }
}
