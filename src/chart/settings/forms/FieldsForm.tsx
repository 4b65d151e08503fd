/*
 * Builds a form from the rows listed for an indicator, each with a number field, a colour swatch
 * or both. The fields edit a local copy of the settings record, which the buttons then reset or
 * submit. Only SAR takes decimals.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Text } from '@/components/text/Text'
import type { Indicators } from '../indicators'
import { Buttons } from './Buttons'
import { FormRow } from './FormRow'
import { type FieldsKey, formRows } from './formRows'
import { NumberField } from './NumberField'
import { Swatch } from './Swatch'

type Props<Key extends FieldsKey> = { indicator: Key; defaultSetting: Indicators[Key] }

/** The form of an indicator whose settings are one record. */
export function FieldsForm<Key extends FieldsKey>({ indicator, defaultSetting }: Props<Key>) {
  const { t } = useTranslation()
  // Each edit spreads this into a new record, so the one passed in, which may be the shared
  // defaults, stays unchanged.
  const [setting, setSetting] = useState(defaultSetting)
  return (
    <>
      {formRows[indicator].map(({ text, title, input, swatch }) => {
        // A fixed title wins over a translated text. The label is also the row's key, so it must
        // be unique within an indicator.
        const label = title ?? t(`tradingview.${text}`)
        return (
          <FormRow key={label} name={<Text>{label}</Text>}>
            {input && (
              <NumberField
                label={label}
                isDecimal={indicator === 'SAR'}
                value={Number(setting[input])}
                onChange={(value) => setSetting({ ...setting, [input]: value })}
              />
            )}
            {swatch && (
              <Swatch
                label={label}
                color={String(setting[swatch])}
                onChange={(color) => setSetting({ ...setting, [swatch]: color })}
              />
            )}
          </FormRow>
        )
      })}
      <Buttons indicator={indicator} setting={setting} onReset={setSetting} />
    </>
  )
}
