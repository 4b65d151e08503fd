import { useEffect, useState } from 'react'
import type { Country } from '@/account/App'
import { useLatest } from '@/components/useLatest'
import { retryLater } from '@/core/loading/retries'
import { type CountryChoice, loadCountries } from './countries'

const retryDelay = 5000

export type AreaDropdownProps = {
  onChange: (choice: CountryChoice) => void
  /** The code to use while the countries aren't loaded. */
  countryCode?: number | string
}

export function useAreaDropdown({ onChange, countryCode = '' }: AreaDropdownProps) {
  const [code, setCode] = useState<number | string>('')
  const [countries, setCountries] = useState<Country[]>([])
  const [isOpen, setIsOpen] = useState(false)
  const latest = useLatest({ onChange, countryCode })

  useEffect(() => {
    let isOver = false
    let cancelRetry = () => {}
    const load = async () => {
      const loaded = await loadCountries().catch(() => undefined)
      if (isOver) return
      if (!loaded) {
        setCode((shown) => shown || latest.current.countryCode)
        cancelRetry = retryLater(retryDelay, load)
        return
      }
      setCountries(loaded.countries)
      setCode(loaded.choice.countryCode)
      latest.current.onChange(loaded.choice)
    }
    load()
    return () => {
      isOver = true
      cancelRetry()
    }
  }, [latest])

  const handleChoose = (country: Country) => {
    setIsOpen(false)
    setCode(country.countryCode)
    onChange({ countryCode: country.countryCode, countryId: country.id })
  }

  return {
    code,
    countries,
    isOpen,
    handleOpen: () => setIsOpen(true),
    handleClose: () => setIsOpen(false),
    handleChoose,
  }
}
