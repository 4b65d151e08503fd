/*
 * Keeps the state behind the dialling code button: the loaded countries, the user's choice and
 * whether the list is open. Once loading succeeds the effect reports the initial choice; later
 * choices are reported from the tap. The code shown is the chosen one, then the loaded one, then
 * on failure the caller's.
 */
import { useEffect, useState } from 'react'
import type { Country } from '@/account/App'
import { useLatest } from '@/components/useLatest'
import { useLoader } from '@/components/useLoader'
import { type CountryChoice, loadCountries } from './countries'

export type AreaDropdownProps = {
  onChange: (choice: CountryChoice) => void
  /** The code to use while the countries can't be loaded. */
  countryCode?: number | string
}

/** Call it from an observer. */
export function useAreaDropdown({ onChange, countryCode = '' }: AreaDropdownProps) {
  const { value: loaded, hasFailed } = useLoader(loadCountries, 'countries')
  const [chosen, setChosen] = useState<number | string>()
  const [isOpen, setIsOpen] = useState(false)
  // Lets the effect run only when new countries load, even if the parent passes a new onChange on
  // each render.
  const latest = useLatest(onChange)

  useEffect(() => {
    if (loaded) latest.current(loaded.choice)
  }, [loaded, latest])

  const handleChoose = (country: Country) => {
    setIsOpen(false)
    setChosen(country.countryCode)
    onChange({ countryCode: country.countryCode, countryId: country.id })
  }

  return {
    code: chosen ?? loaded?.choice.countryCode ?? (hasFailed ? countryCode : ''),
    countries: loaded?.countries ?? [],
    isOpen,
    handleOpen: () => setIsOpen(true),
    handleClose: () => setIsOpen(false),
    handleChoose,
  }
}
