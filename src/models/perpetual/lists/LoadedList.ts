import { action, makeObservable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { Store } from '@/core/Store'
import { type ListRecord, type ListSources, LiveList } from './LiveList'

type Answer<Row> = { data: readonly Row[] }

/** A list that the server always sends whole. */
export abstract class LoadedList<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  rawData: readonly Row[] = []
  private raw?: string
  private readonly loader = new Loader<Answer<Row>>({
    ask: () => this.request(),
    take: ({ data }) => this.setRawData(JSON.stringify(data), data),
    isWanted: () => Store.login,
  })

  constructor(engine: ListSources) {
    super(engine)
    makeObservable(this, { rawData: observableRef, setRawData: action, clear: action })
  }

  protected abstract request(): Promise<Answer<Row>>

  /** Until it is known, an empty list doesn't mean that there are no rows. */
  get isKnown() {
    return this.loader.isKnown
  }

  get hasFailed() {
    return this.loader.hasFailed
  }

  /**
   * Loads the list anew and resolves with the response. A failure resolves with undefined unless `rejectOnError`; the
   * load is repeated in either case.
   */
  async setList(rejectOnError = false): Promise<Answer<Row> | undefined> {
    this.loader.reload()
    try {
      await this.loader.need()
      return this.loader.value
    } catch (failure) {
      if (rejectOnError) throw failure
    }
  }

  setRawData(text: string, list: readonly Row[]) {
    if (text !== this.raw) this.rawData = list
    this.raw = text
  }

  clear() {
    this.setRawData('', [])
    this.loader.forget()
  }
}
