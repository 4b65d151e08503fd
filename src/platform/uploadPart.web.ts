/*
 * Fetches a picked file's address and wraps the content as a named, typed `File`.
 */
import type { PickedFile } from './uploadPart'

export const uploadPart = async ({ uri, type, name }: PickedFile): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], name, { type })
