/*
 * Adds the user's lists to the settings store, and the requests that change them. Addresses and
 * alerts go through load, which numbers the requests for each list and stores only the latest
 * one's answer. Tasks are stored directly, while passkeys and messages are just returned to the
 * caller. Of the changes, only those to the address book read their list again.
 */
import { runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { api } from '@/core/net/api/api'
import type { Aim, NewAlert } from '@/core/net/api/areas'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import { md5 } from '@/platform/md5'
import { type Address, address, message, passkey, type Task, task } from './answers'
import { Settings } from './Settings'

const paths = apiPaths.user
const { alert } = api.user

export type NewAddress = Omit<Address, 'id'>
export type NewPasskey = {
  credentialId: string
  publicKey: string
  name: string
  type: string
  verifyCode?: string
  account?: string | null
  /** The fund password's digest. */
  withdrawPwd?: string
  googleCode?: string
}

/** The user's address book, passkeys, price alerts, messages and tasks. */
export class Lists extends Settings {
  /**
   * The number of the latest request for each list. They are counted apart, so that loading one
   * list doesn't discard an answer for the other.
   */
  private readonly turns = { addressList: 0, alertList: 0 }

  async addAddress({ address, remark, chain, currency, withdrawTag }: NewAddress): Promise<void> {
    await this.post(paths.addAddress, { address, remark, chain, currency, withdrawTag })
    // Not awaited: the call resolves once the address is saved, and addressList follows later. A
    // failed reading is swallowed in updateAddressList, so no rejection is left unhandled.
    this.updateAddressList()
  }

  async deleteAddress(id: number | string): Promise<void> {
    await this.post(`${paths.deleteAddress}${id}`)
    // Awaited, so the book has been read again, or that attempt has failed, when the call
    // resolves. A refused deletion throws before this.
    await this.updateAddressList()
  }

  getPasskeyList() {
    return this.req.connect({ url: paths.passkeyList, answer: is.data(is.list(passkey)) })
  }

  createPasskey(data: NewPasskey) {
    return this.post(paths.createPasskey, data)
  }

  updatePasskeyName({ credentialId, name }: { credentialId: string; name: string }) {
    return this.post(paths.updatePasskeyName, { credentialId, name })
  }

  deletePasskey({ credentialId }: { credentialId: string }) {
    return this.post(paths.deletePasskey, { credentialId })
  }

  getAlertList(...aim: Aim) {
    return this.load('alertList', alert.fetchList(...aim), ({ list }) => list)
  }

  /**
   * The alert changes leave alertList as it is; callers read it again with getAlertList.
   */
  addAlert(data: NewAlert, ...aim: Aim) {
    return alert.addItem(data, ...aim)
  }

  updateAlert(data: { id: number | string; isOpen: boolean }, ...aim: Aim) {
    return alert.updateItem(data, ...aim)
  }

  deleteAlert(data: { id: number | string }, ...aim: Aim) {
    return alert.deleteItem(data, ...aim)
  }

  deleteAlertType(data: { type: string }, ...aim: Aim) {
    return alert.deleteType(data, ...aim)
  }

  deleteAlertAll(...aim: Aim) {
    return alert.deleteAll(...aim)
  }

  /** Messages to the user. Answers whatever the server says. */
  getNotifications() {
    const data = { action: 'more', size: 50, _: new Date().toISOString() }
    const answer = is.record({ ...is.envelope, data: is.maybe(is.rows(message)) })
    return this.req.connect({ url: paths.kefu, data, animate: true, ignore: true, answer })
  }

  async getTaskList(): Promise<Task[]> {
    const { data } = await this.req.connect({
      url: paths.taskList,
      animate: true,
      answer: is.data(is.rows(task)),
    })
    // Code after an await no longer belongs to the action that started it, so the assignment needs
    // one of its own.
    runInAction(() => {
      this.taskList = data
    })
    return data
  }

  async postCheckIn(): Promise<void> {
    await this.req.connect({ url: paths.checkIn, type: 'POST', animate: true })
  }

  takeReward(userActivityId: number | string) {
    return this.req.connect({
      url: paths.takeReward,
      type: 'POST',
      data: { userActivityId },
      animate: true,
      answer: is.reply,
    })
  }

  /** Deletes the account. */
  async cancelUserStatus(identityNumber = '', googleCode = '', withdrawPwd = ''): Promise<string> {
    const data = { type: 'CANCEL_STATUS', identityNumber, googleCode, withdrawPwd: md5(withdrawPwd) }
    await this.req.connect({ url: paths.cancelUserStatus, type: 'POST', data, animate: true })
    return '取消註冊帳號成功'
  }

  protected async updateAddressList(): Promise<void> {
    const request = this.req.connect({ url: paths.addressList, answer: is.data(is.list(address)) })
    // After a failure the old book is better than none.
    await this.load('addressList', request, ({ data }) => data).catch(() => {})
  }

  /** Takes a list out of an answer unless it has been asked for again since. */
  private async load<Name extends 'addressList' | 'alertList', Answer>(
    name: Name,
    request: Promise<Answer>,
    listOf: (answer: Answer) => Lists[Name],
  ) {
    // Counted before waiting. If two loads overlap as turns 1 and 2, the answer to turn 1 finds
    // the counter at 2 and is not stored, whichever arrives first.
    this.turns[name] += 1
    const turn = this.turns[name]
    const answer = await request
    if (turn === this.turns[name]) runInAction(() => Object.assign(this, { [name]: listOf(answer) }))
    // The caller gets its own answer even when the list was not stored.
    return answer
  }

  private post(url: string, data?: Fields) {
    return this.req.connect({ url, type: 'POST', data, timeout: 10, answer: is.reply })
  }
}
