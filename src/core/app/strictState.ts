import { configure } from 'mobx'

// State may change in actions only, whether or not it is observed.
configure({ enforceActions: 'always' })
