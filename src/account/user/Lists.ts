import { runInAction } from 'mobx'
import { api } from '@/core/net/api/api'
import { apiPaths } from '@/core/net/apiPaths'
import { md5 } from '@/platform/md5'
import type { Input } from '../ComplexReq'
import { Settings } from './Settings'
import type { Task } from './UserData'

const paths = apiPaths.user
const { alert } = api.user
type Aim = [domain?: string, signal?: AbortSignal]

/** The user's address book, passkeys, price alerts, messages and tasks. */
export class Lists extends Settings {
  private readonly turns = { addressList: 0, alertList: 0 }

  async addAddress({ address, remark, chain, currency, withdrawTag }: Input): Promise<void> {
    await this.post(paths.addAddress, { address, remark, chain, currency, withdrawTag })
    this.updateAddressList()
  }

  async deleteAddress(id: number | string): Promise<void> {
    await this.post(`${paths.deleteAddress}${id}`)
    await this.updateAddressList()
  }

  getPasskeyList() {
    return this.req.connect({ url: paths.passkeyList })
  }

  createPasskey(data: Input) {
    return this.post(paths.createPasskey, data)
  }

  updatePasskeyName({ credentialId, name }: { credentialId: string; name: string }) {
    return this.post(paths.updatePasskeyName, { credentialId, name })
  }

  deletePasskey({ credentialId }: { credentialId: string }) {
    return this.post(paths.deletePasskey, { credentialId })
  }

  getAlertList(...aim: Aim) {
    return this.load('alertList', alert.fetchList(...aim), 'list')
  }

  addAlert(data: Input, ...aim: Aim) {
    return alert.addItem(data, ...aim)
  }

  updateAlert(data: Input, ...aim: Aim) {
    return alert.updateItem(data, ...aim)
  }

  deleteAlert(data: Input, ...aim: Aim) {
    return alert.deleteItem(data, ...aim)
  }

  deleteAlertType(data: Input, ...aim: Aim) {
    return alert.deleteType(data, ...aim)
  }

  deleteAlertAll(...aim: Aim) {
    return alert.deleteAll(...aim)
  }

  /** Messages to the user. Answers whatever the server says. */
  getNotifications() {
    const data = { action: 'more', size: 50, _: new Date().toISOString() }
    return this.req.connect({ url: paths.kefu, data, animate: true, ignore: true })
  }

  async getTaskList(): Promise<Task[]> {
    const { data } = await this.req.connect({ url: paths.taskList, animate: true })
    runInAction(() => {
      this.taskList = data
    })
    return data
  }

  async postCheckIn(): Promise<void> {
    await this.req.connect({ url: paths.checkIn, type: 'POST', animate: true })
  }

  takeReward(userActivityId: number | string) {
    return this.req.connect({ url: paths.takeReward, type: 'POST', data: { userActivityId }, animate: true })
  }

  /** Deletes the account. */
  async cancelUserStatus(identityNumber = '', googleCode = '', withdrawPwd = ''): Promise<string> {
    const data = { type: 'CANCEL_STATUS', identityNumber, googleCode, withdrawPwd: md5(withdrawPwd) }
    await this.req.connect({ url: paths.cancelUserStatus, type: 'POST', data, animate: true })
    return '取消註冊帳號成功'
  }

  protected async updateAddressList(): Promise<void> {
    // After a failure the old book is better than none.
    await this.load('addressList', this.req.connect({ url: paths.addressList }), 'data').catch(() => {})
  }

  /** Takes a list out of an answer unless it has been asked for again since. */
  private async load(name: 'addressList' | 'alertList', request: Promise<Input>, member: string) {
    this.turns[name] += 1
    const turn = this.turns[name]
    const answer = await request
    if (turn === this.turns[name]) runInAction(() => Object.assign(this, { [name]: answer[member] ?? [] }))
    return answer
  }

  private post(url: string, data?: Input) {
    return this.req.connect({ url, type: 'POST', data, timeout: 10 })
  }
}
