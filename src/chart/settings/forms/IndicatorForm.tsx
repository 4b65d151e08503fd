import type { IndicatorKey, Indicators } from '../indicators'
import { AveragesForm } from './AveragesForm'
import { FieldsForm } from './FieldsForm'

/** The form of one indicator. It starts from the stored settings and edits a copy of them. */
export const IndicatorForm = ({
  indicator,
  indicators,
}: {
  indicator: IndicatorKey
  indicators: Indicators
}) =>
  indicator === 'MA' || indicator === 'EMA' ? (
    <AveragesForm indicator={indicator} defaultSetting={indicators[indicator]} />
  ) : (
    <FieldsForm indicator={indicator} defaultSetting={indicators[indicator]} />
  )
