import { observer } from 'mobx-react-lite'
import { type PairKind, usePair } from '../usePair'
import { PairQuotes } from './PairQuotes'

/** The statistics of the margin or the spot page's product. */
export const QuoteInfo = observer(({ kind }: { kind: PairKind }) => <PairQuotes {...usePair(kind)} />)
