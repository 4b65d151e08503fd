import { getCountryDataList } from 'countries-list'

const chineseNames = new Intl.DisplayNames('zh-CN', { type: 'region' })

/** Every country with a dialling code, by its English name. */
export const countries = getCountryDataList()
  .filter(({ phone }) => phone.length)
  .sort((a, b) => a.name.localeCompare(b.name, 'en'))
  .map(({ iso2, name, phone }, at) => ({
    id: at + 1,
    countryCode: String(phone[0]),
    nameCn: chineseNames.of(iso2) ?? name,
    nameEn: name,
  }))
