/*
 * Feeds the result of usePosition to a TotalsStrip, re-rendering when observed data changes.
 */
import { observer } from 'mobx-react-lite'
import { TotalsStrip } from '../../shared/cards/TotalsStrip'
import { usePosition } from './usePosition'

export const PositionTotals = observer(() => <TotalsStrip {...usePosition()} />)
