import { type PickedFile, uploadPart } from '@/platform/uploadPart'

export type Fields = Record<string, unknown>

/**
 * Fields as "name=value" joined by "&". A missing value leaves an empty segment, which the servers accept.
 */
const joined = (data: Fields | undefined, write: (value: string) => string) =>
  Object.entries(data ?? {})
    .map(([name, value]) => (value === undefined ? '' : `${name}=${write(String(value))}`))
    .join('&')

/** For form bodies with every value encoded: passwords, signatures, remarks. */
export const encodedForm = (data?: Fields) => joined(data, encodeURIComponent)

/** For form bodies with readable values, such as codes joined by ";". Only what would break the body is escaped. */
export const plainForm = (data?: Fields) =>
  joined(data, (value) => value.replace(/[%&+]/g, encodeURIComponent))

/**
 * A URL with the fields as its query. Lists keep their ";" and ","; "&", "#" and "+" in a value are escaped.
 */
export const addressWith = (address: string, data?: Fields) =>
  `${encodeURI(address).replaceAll('+', '%2B')}?${joined(data, (value) => encodeURI(value).replace(/[&#+]/g, encodeURIComponent))}`

/** The parts of an upload. Each element of a list is a part of its own unless the list is to stay whole. */
export async function uploadForm(data: Fields = {}, { encoded = true, hasEnctype = false } = {}) {
  const partOf = (value: unknown) => {
    if (typeof value === 'string') return encoded ? encodeURI(value) : value
    if (typeof value !== 'object' || value === null) return String(value)
    return 'uri' in value ? uploadPart(value as PickedFile) : (value as Blob)
  }
  const form = new FormData()
  for (const [name, value] of Object.entries(data)) {
    const whole = Array.isArray(value) && hasEnctype ? value.join(',') : value
    for (const element of [whole].flat()) form.append(name, await partOf(element))
  }
  return form
}
