import enUSDictionary from '../../i18n/enUSDictionary'
import ptBRDictionary from '../../i18n/ptBRDictionary'
import zhCNDictionary from '../../i18n/zhCNDictionary'
import type { ControlName } from './visits'

const textsOf = (value: unknown, key = ''): [key: string, text: string][] =>
  typeof value === 'string'
    ? [[key, value]]
    : Object.entries(value ?? {}).flatMap(([name, inner]) => textsOf(inner, `${key}.${name}`))

const english = textsOf(enUSDictionary)
const others: Record<string, Map<string, string>> = {
  'zh-CN': new Map(textsOf(zhCNDictionary)),
  'pt-BR': new Map(textsOf(ptBRDictionary)),
}

/** One English text can have several translations. */
const translations = (text: string, language: string) => [
  text,
  ...english.flatMap(([key, own]) => (own === text && others[language]?.get(key)) || []),
]

/** The control of that name. Of several it is the last, because the topmost view is rendered last. */
export function findControl<Control extends { label: string }>(
  controls: Control[],
  name: ControlName,
  language: string,
) {
  const last = (fits: (label: string) => boolean) => controls.filter(({ label }) => fits(label)).at(-1)
  if (name instanceof RegExp) return last((label) => name.test(label))
  const texts = translations(name, language)
  // A label may hold a count or a value beside the name: "Orders 2", "From, Spot Account".
  const partsOf = (label: string) => [label, ...label.split(/[,:] | (?=\d)/)]
  return last((label) => partsOf(label).some((part) => texts.includes(part.trim())))
}
