import { action, makeObservable } from 'mobx'
import { type ListRecord, type ListSources, LiveList } from './LiveList'

// biome-ignore lint/suspicious/noExplicitAny: callers read different members of the server's answers.
export type Answer = any

/** A list that the server always sends whole. */
export abstract class LoadedList<Row extends ListRecord, Published> extends LiveList<Row, Published> {
  private asked = 0
  private applied = 0

  constructor(engine: ListSources) {
    super(engine)
    makeObservable(this, { setRawData: action })
  }

  protected abstract request(): Promise<Answer>

  /** Loads the list and answers what the server sent; a failure is nothing unless the caller wants to know. */
  async setList(rejectOnError = false): Promise<Answer> {
    this.asked += 1
    const turn = this.asked
    try {
      const answer = await this.request()
      // An answer that was overtaken, or that came after a logout, would bring back what is gone.
      if (turn > this.applied) this.apply(turn, answer?.data)
      return answer
    } catch (error) {
      if (rejectOnError) throw error
    }
  }

  setRawData(text: string, list: readonly Row[]) {
    if (text !== this.raw) this.rawData = list
    this.raw = text
  }

  override clear() {
    super.clear()
    this.applied = this.asked
  }

  private apply(turn: number, list: readonly Row[] | undefined) {
    if (list?.length) this.setRawData(JSON.stringify(list), list)
    else super.clear()
    this.applied = turn
  }
}
