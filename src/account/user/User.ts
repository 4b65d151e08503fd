import type { Req } from '@/core/net/Req'
import { SecurityChanges } from './SecurityChanges'

/** The signed-in user: their record, trade settings, lists and security. */
export class User extends SecurityChanges {
  constructor(req: Req) {
    super(req)
    this.keepUpdate(true)
    this.checkKYCStatus()
    this.updateAddressList()
    this.refreshSetting()
  }
}
