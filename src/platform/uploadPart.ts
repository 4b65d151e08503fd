import { File } from 'expo-file-system'

export type PickedFile = { uri: string /** The MIME type. */; type: string; name: string }

/** A local file as a part of an upload. `fetch` doesn't read file addresses itself. */
export const uploadPart = async ({ uri, type, name }: PickedFile): Promise<Blob> =>
  ({ type, name, bytes: () => new File(uri).bytes() }) as unknown as Blob
