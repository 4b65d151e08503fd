/*
 * Holds the stores of the signed-in user and replaces them as a whole or one at a time. Every
 * change goes through `put`, which disposes of the old store before the new value becomes visible.
 * The fields are observed by reference, so observers hear of a replaced store here and of changes
 * within it from the store itself.
 */
import { makeObservable, observableRef, runInAction } from 'mobx'
import type { Req } from '@/core/net/Req'
import { Agent } from '../Agent'
import { DailyProfit } from '../DailyProfit'
import { Earn } from '../earn/Earn'
import { Payment } from '../Payment'
import { User } from '../user/User'
import { Wallet } from '../wallet/Wallet'

type Stores = Pick<PerUserStores, 'user' | 'wallet' | 'agent' | 'payment' | 'dailyProfit' | 'earn'>

/** The stores that exist only while somebody is signed in. */
export class PerUserStores {
  user: User | null = null
  wallet: Wallet | null = null
  agent: Agent | null = null
  payment: Payment | null = null
  dailyProfit: DailyProfit | null = null
  earn: Earn | null = null

  constructor(protected readonly req: Req) {
    makeObservable(this, {
      user: observableRef,
      wallet: observableRef,
      agent: observableRef,
      payment: observableRef,
      dailyProfit: observableRef,
      earn: observableRef,
    })
  }

  reloadWallet() {
    // Cleared first, so that the old wallet is disposed of before the new one is constructed.
    this.put({ wallet: null })
    this.put({ wallet: new Wallet(this.req) })
  }

  reloadPayment() {
    this.put({ payment: null })
    this.put({ payment: new Payment(this.req) })
  }

  protected openStores() {
    const { req } = this
    // One at a time, so each store is in place before the next is constructed.
    this.put({ user: new User(req) })
    this.put({ wallet: new Wallet(req) })
    this.put({ agent: new Agent(req) })
    this.put({ payment: new Payment(req) })
    this.put({ dailyProfit: new DailyProfit(req) })
    this.put({ earn: new Earn(req) })
  }

  protected dropStores() {
    this.put({ user: null, wallet: null, agent: null, payment: null, dailyProfit: null, earn: null })
  }

  private put(stores: Partial<Stores>) {
    // Only the stores named in the argument are touched.
    for (const name of Object.keys(stores) as (keyof Stores)[]) this[name]?.dispose()
    runInAction(() => Object.assign(this, stores))
  }
}
