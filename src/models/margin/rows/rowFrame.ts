/**
 * A record of the row channel: socket code, direction, price, previous price, buy price and volume, sell price and
 * volume, highest, lowest and volume, joined by ",". Hundreds come with a frame and few are looked at, so a record
 * is only split where somebody reads it.
 */
export const codeOf = (record: string) => record.slice(0, record.indexOf(','))

export function priceOf(record: string): string {
  const start = record.indexOf(',', record.indexOf(',') + 1) + 1
  return start ? record.slice(start, record.indexOf(',', start)) : ''
}

/** One frame: its records, and the latest of each code. */
class RowFrame {
  readonly records: string[]
  private byCode?: Map<string, string>

  constructor(readonly text: string) {
    this.records = text.split(';')
  }

  find(code: string): string | undefined {
    this.byCode ??= new Map(this.records.filter(priceOf).map((record) => [codeOf(record), record]))
    return this.byCode.get(code)
  }
}

let latest = new RowFrame('')

/** The table and every list get the same text one after the other: it is taken apart once. */
export function rowFrame(text: string): RowFrame {
  if (latest.text !== text) latest = new RowFrame(text)
  return latest
}
