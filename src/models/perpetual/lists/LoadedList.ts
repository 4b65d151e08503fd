import { action, makeObservable, observableRef } from 'mobx'
import { type ListRecord, type ListSources, LiveList } from './LiveList'

type Answer<Row> = { data: readonly Row[] }

/** A list that the server always sends whole. */
export abstract class LoadedList<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  rawData: readonly Row[] = []
  /** Until the first response, an empty list doesn't mean that there are no rows. */
  state: 'loading' | 'loaded' | 'failed' = 'loading'
  private raw?: string
  private asked = 0
  private applied = 0

  constructor(engine: ListSources) {
    super(engine)
    makeObservable<this, 'setState'>(this, {
      rawData: observableRef,
      state: observableRef,
      setRawData: action,
      setState: action,
    })
  }

  protected abstract request(): Promise<Answer<Row>>

  /**
   * Loads the list and resolves with the response. A failure resolves with undefined unless `rejectOnError`.
   */
  async setList(rejectOnError = false): Promise<Answer<Row> | undefined> {
    this.asked += 1
    const turn = this.asked
    try {
      const answer = await this.request()
      // An outdated response would bring back rows that are gone.
      if (turn > this.applied) this.apply(turn, answer.data)
      return answer
    } catch (error) {
      if (this.state === 'loading') this.setState('failed')
      if (rejectOnError) throw error
    }
  }

  setRawData(text: string, list: readonly Row[]) {
    if (text !== this.raw) this.rawData = list
    this.raw = text
  }

  clear() {
    this.setRawData('', [])
    this.setState('loading')
    this.applied = this.asked
  }

  private setState(state: typeof this.state) {
    this.state = state
  }

  private apply(turn: number, list: readonly Row[]) {
    if (list.length) this.setRawData(JSON.stringify(list), list)
    else this.setRawData('', [])
    this.setState('loaded')
    this.applied = turn
  }
}
