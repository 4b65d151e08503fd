/*
 * Loads the countries and works out which one to start with; it also names and searches them. The
 * Chinese setting affects both the start and the names, while the search looks at both languages.
 */
import type { Country } from '@/account/App'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { Login } from '../login/Login'

export type CountryChoice = { countryCode: number | string; countryId: number }

const chinaCode = 86
/** What the server takes for an unknown country. */
const unknownCountry = 223

const isChinese = () => Lang.language === Lang.support.zhCN

/** The countries and the initial one: that of the last phone sign-in, otherwise a likely one. */
export async function loadCountries(): Promise<{ countries: Country[]; choice: CountryChoice }> {
  const remembered = await Login.getLastSuccessCountryCode()
  const { countryCode: likely, id, data: countries } = await Core.Launcher.app.getCountryList()
  const countryCode = remembered ?? (isChinese() ? chinaCode : likely)
  // Codes come as numbers or strings, so both sides are made numbers: a stored '64' finds 64.
  // Without a match the server's id stands, so a remembered 999 goes with the proposed country.
  const country = countries.find((candidate) => Number(candidate.countryCode) === Number(countryCode))
  return { countries, choice: { countryCode, countryId: country?.id ?? id ?? unknownCountry } }
}

export const countryName = ({ nameCn, nameEn }: Country) => (isChinese() ? nameCn : nameEn)

export const searchCountries = (countries: Country[], text: string) =>
  countries.filter(
    ({ nameCn, nameEn, countryCode }) =>
      nameCn.includes(text) ||
      nameEn.toLowerCase().includes(text.toLowerCase()) ||
      String(countryCode).includes(text),
  )
