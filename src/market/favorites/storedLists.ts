import { keyValueStore } from '@/platform/keyValueStore'

// Lists of codes on the device, each as plain JSON under its key.

type Edit = (list: string[] | null) => string[] | undefined

let lastEdit: Promise<void> = Promise.resolve()

/** The list without the code's first occurrence, or with the code at its end. */
export function toggled(list: string[], code: string): string[] {
  const place = list.indexOf(code)
  return place < 0 ? [...list, code] : list.filter((_, at) => at !== place)
}

export async function getFavorList(key: string): Promise<string[] | null> {
  const list: unknown = JSON.parse((await keyValueStore.getItem(key)) ?? 'null')
  if (list !== null && !Array.isArray(list)) throw new Error(`No list under ${key}`)
  return list
}

export async function isFavor(key: string, code: string): Promise<boolean> {
  return !!(await getFavorList(key))?.includes(code)
}

/** Adds only to a list that exists. `addFavorItemOpposite` also creates one. */
export function addFavorItem(key: string, code: string) {
  return edit(key, (list) => (list && !list.includes(code) ? [...list, code] : undefined))
}

export function addFavorItemOpposite(key: string, code: string) {
  return edit(key, (list) => toggled(list ?? [], code))
}

export function deleteFavorItem(key: string, code: string) {
  return edit(key, (list) => (list?.includes(code) ? toggled(list, code) : undefined))
}

export function updateFavorItems(key: string, list: string[]) {
  return keyValueStore.setItem(key, JSON.stringify(list))
}

/** Writes several keys at once, each with its list's JSON text. */
export function batchUpdateFavorItems(pairs: [key: string, list: string][]) {
  return keyValueStore.multiSet(pairs)
}

export function clearFavorList(key: string) {
  return keyValueStore.removeItem(key)
}

/** Edits run one after the other: two quick presses would otherwise both change the list that the first one read. */
function edit(key: string, change: Edit): Promise<void> {
  const done = lastEdit.then(async () => {
    const list = change(await getFavorList(key))
    if (list) await updateFavorItems(key, list)
  })
  lastEdit = done.catch(() => {})
  return done
}
