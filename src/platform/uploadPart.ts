import { File } from 'expo-file-system'

export type PickedFile = { uri: string /** The MIME type. */; type: string; name: string }

/** A file of the phone as a part of an upload. Requests don't read addresses of files themselves. */
export const uploadPart = async ({ uri, type, name }: PickedFile): Promise<Blob> =>
  ({ type, name, bytes: () => new File(uri).bytes() }) as unknown as Blob
