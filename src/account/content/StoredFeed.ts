import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { setDelay } from '@/core/timing/setDelay'

const lifetime = 86400000
const followUpCount = 5
const followUpPause = 3

type Options<Item> = {
  /** The list's name on the device. */
  key: string
  item: is.Shape<Item>
  ask: () => Promise<Item[]>
  show: (list: Item[]) => void
  /** Leaves out what is too long to keep. */
  shorten?: (item: Item) => Item
}

/**
 * A list that the device keeps for the next start. After an update it is loaded five more times, three seconds
 * apart, while the app is in the foreground.
 */
export class StoredFeed<Item> {
  readonly loader: Loader<Item[]>
  private followUpsLeft = followUpCount
  private readonly followUp

  constructor(private readonly options: Options<Item>) {
    const { key, ask, show, shorten = (item) => item } = options
    this.loader = new Loader({
      ask,
      take(list) {
        show(list)
        Storage.setItem(key, JSON.stringify(list.map(shorten)), lifetime).catch(() => {})
      },
    })
    this.followUp = setDelay(
      key,
      (showStored: boolean) => {
        if (Store.appState !== 'active') return
        this.update(showStored)
        this.followUpsLeft -= 1
      },
      followUpPause,
    )
  }

  /** Loads the list; `showStored` shows the stored one until the first answer. */
  async update(showStored = false, noFollowUp = false): Promise<void> {
    const { loader } = this
    if (showStored && !loader.isKnown) await this.showStored()
    // The answer to an earlier request may be in another language.
    await loader.reload()
    if (noFollowUp || loader.hasFailed) return
    if (this.followUpsLeft) this.followUp(showStored)
    else this.followUpsLeft = followUpCount
  }

  private async showStored() {
    const { key, item, show } = this.options
    const stored = await Storage.getItem(key)
      .then((text) => JSON.parse(text ?? 'null'))
      .catch(() => null)
    const list = is.read(is.rows(item), stored)
    if (list && !this.loader.isKnown) show(list)
  }
}
