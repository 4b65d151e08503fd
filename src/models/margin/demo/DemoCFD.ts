import { CFD } from '../CFD'

/** The margin engine on simulated money. */
export class DemoCFD extends CFD {}
