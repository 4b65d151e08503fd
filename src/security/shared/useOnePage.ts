import { usePagedList } from '@/components/lists/usePagedList'

/** A list that is read once, whole, and whose rows have nothing but their place to tell them apart. */
export const useOnePage = <Row extends object>(
  load: () => Promise<Row[]>,
  onFailure?: (failure: unknown) => void,
) =>
  usePagedList({
    fetchPage: async () => ({
      rows: (await load()).map((row, at) => ({ ...row, key: String(at) })),
      isLast: true,
    }),
    keyOf: ({ key }) => key,
    retries: false,
    onFailure,
  })
