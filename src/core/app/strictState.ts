import { configure } from 'mobx'

// State changes in actions only, whether anybody watches it yet or not.
configure({ enforceActions: 'always' })
