/**
 * A record of the row channel: socket code, direction, price, previous price, buy price and volume, sell
 * price and volume, highest, lowest and volume, joined by ",". A frame has hundreds and few are shown, so a
 * record is split only when it is read.
 */
export function priceOf(record: string): string {
  const start = record.indexOf(',', record.indexOf(',') + 1) + 1
  const end = record.indexOf(',', start)
  return start ? record.slice(start, end < 0 ? undefined : end) : ''
}

function hasPrice(record: string) {
  const price = priceOf(record)
  return price !== '' && Number(price) >= 0
}

/** One frame: the latest record of each code. */
class RowFrame {
  readonly records = new Map<string, string>()

  constructor(readonly text: string) {
    const { records } = this
    for (const record of text.split(';')) {
      const code = record.slice(0, record.indexOf(','))
      if (!records.has(code) || hasPrice(record)) records.set(code, record)
    }
  }

  /** The record of a code, if it has a price. */
  find(code: string): string | undefined {
    const record = this.records.get(code)
    return record && hasPrice(record) ? record : undefined
  }
}

let latest = new RowFrame('')

/** The table and every list get the same text in turn, so it is parsed only once. */
export function rowFrame(text: string): RowFrame {
  if (latest.text !== text) latest = new RowFrame(text)
  return latest
}
