/*
 * Describes, for each indicator with a fixed set of fields, the rows of its settings form. A row
 * has a label and names the settings field behind its number input, its colour swatch or both. The
 * names tie the table to the default settings, so a renamed field has to be renamed here too.
 */
import type { IndicatorKey, Indicators } from '../indicators'

/**
 * MA and EMA are left out because their settings are arrays of lines, not records with named
 * fields.
 */
export type FieldsKey = Exclude<IndicatorKey, 'MA' | 'EMA'>

/** `text` is a key under "tradingview."; `title` is shown untranslated. */
type Row<Field> = { text?: string; title?: string; input?: Field; swatch?: Field }

/**
 * The mapped type demands an entry for each remaining indicator and rejects field names that it
 * lacks. It doesn't notice an omitted field, nor tell numbers from colours: in KDJ `k` is a number
 * and `kColor` its colour, but in StochRSI `k` is the colour and `smoothK` the number.
 */
export const formRows: { [Key in FieldsKey]: Row<keyof Indicators[Key]>[] } = {
  BOLL: [
    { text: 'boll.length', input: 'length' },
    { text: 'boll.mult', input: 'mult' },
    { text: 'boll.median', swatch: 'median' },
    { text: 'boll.upper', swatch: 'upper' },
    { text: 'boll.lower', swatch: 'lower' },
  ],
  SAR: [
    { text: 'sar.start', input: 'start' },
    { text: 'sar.increment', input: 'increment' },
    { text: 'sar.maximun', input: 'maximum' },
    { text: 'sar.color', swatch: 'color' },
  ],
  VOL: [{ text: 'vol.length', input: 'length', swatch: 'color' }],
  MACD: [
    { text: 'macd.macd', swatch: 'macd' },
    { text: 'macd.signal', swatch: 'signal' },
    { text: 'macd.fastLength', input: 'fastLength' },
    { text: 'macd.slowLength', input: 'slowLength' },
    { text: 'macd.signalLength', input: 'signalLength' },
  ],
  KDJ: [
    { title: 'K', input: 'k', swatch: 'kColor' },
    { title: 'D', input: 'd', swatch: 'dColor' },
    { text: 'kdj.smooth', input: 'smooth' },
  ],
  RSI: [
    { text: 'rsi.lengthRSI', input: 'lengthRSI' },
    { text: 'rsi.lengthSmooth', input: 'lengthSmooth' },
    { text: 'rsi.color', swatch: 'color' },
  ],
  OBV: [{ text: 'obv.length', input: 'length', swatch: 'color' }],
  WR: [{ text: 'wr.length', input: 'length', swatch: 'color' }],
  StochRSI: [
    { text: 'stochRsi.lengthRSI', input: 'lengthRSI' },
    { text: 'stochRsi.lengthStoch', input: 'lengthStoch' },
    { text: 'stochRsi.smoothK', input: 'smoothK', swatch: 'k' },
    { text: 'stochRsi.smoothD', input: 'smoothD', swatch: 'd' },
  ],
}
