import { usePagedList } from '@/components/lists/usePagedList'

/** A list that is loaded once, in full, and whose rows are keyed by index. */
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
