import { keyValueStore } from '@/platform/keyValueStore'

type Edit = (list: string[] | null) => string[] | undefined

/** The list without the code's first occurrence, or with the code at its end. */
export function toggled(list: string[], code: string): string[] {
  const place = list.indexOf(code)
  return place < 0 ? [...list, code] : list.filter((_, at) => at !== place)
}

/** Lists of codes as the device keeps them, each as plain JSON under its key. */
export class KeptLists {
  private lastEdit: Promise<void> = Promise.resolve()

  async getFavorList(key: string): Promise<string[] | null> {
    const list: unknown = JSON.parse((await keyValueStore.getItem(key)) ?? 'null')
    if (list !== null && !Array.isArray(list)) throw new Error(`No list under ${key}`)
    return list
  }

  async isFavor(key: string, code: string): Promise<boolean> {
    return !!(await this.getFavorList(key))?.includes(code)
  }

  /** Only a list that is there grows; it is the toggle that begins one. */
  addFavorItem(key: string, code: string) {
    return this.edit(key, (list) => (list && !list.includes(code) ? [...list, code] : undefined))
  }

  addFavorItemOpposite(key: string, code: string) {
    return this.edit(key, (list) => toggled(list ?? [], code))
  }

  deleteFavorItem(key: string, code: string) {
    return this.edit(key, (list) => (list?.includes(code) ? toggled(list, code) : undefined))
  }

  updateFavorItems(key: string, list: string[]) {
    return keyValueStore.setItem(key, JSON.stringify(list))
  }

  /** Writes several keys at once, each with its list's JSON text. */
  batchUpdateFavorItems(pairs: [key: string, list: string][]) {
    return keyValueStore.multiSet(pairs)
  }

  clearFavorList(key: string) {
    return keyValueStore.removeItem(key)
  }

  /** One after the other: two quick presses would otherwise both change the list that the first one read. */
  private edit(key: string, change: Edit): Promise<void> {
    const edit = this.lastEdit.then(async () => {
      const list = change(await this.getFavorList(key))
      if (list) await this.updateFavorItems(key, list)
    })
    this.lastEdit = edit.catch(() => {})
    return edit
  }
}
