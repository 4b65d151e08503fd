import { reaction } from 'mobx'
import { useCallback, useEffect, useState } from 'react'
import type { KycRecord } from '@/account/user/answers'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

const KYC_STATE = { NONE: 0, PENDING: 1, PASS: 2, FAIL: 3 } as const
type KycState = (typeof KYC_STATE)[keyof typeof KYC_STATE]

const recheckTime = 1000
const rechecks = 5

function identityOf({ kyc3Status, currentLevel }: KycRecord, before: KycState): KycState {
  if (kyc3Status === 0) return currentLevel === 1 ? KYC_STATE.PENDING : before
  if (kyc3Status === 1) return KYC_STATE.PASS
  return kyc3Status === 2 ? KYC_STATE.FAIL : KYC_STATE.NONE
}

/** What ChipPay asks of a buyer: a phone, and an identity check that has passed or is under review. */
export function useVerified() {
  const { user } = Core.Launcher.user
  const [identity, setIdentity] = useState<KycState>(KYC_STATE.NONE)

  const record = user?.kycStatus
  useEffect(() => {
    if (record) setIdentity((before) => identityOf(record, before))
  }, [record])

  const fetchCerified = useCallback(async () => {
    await Promise.all([user?.checkKYCStatus(), user?.keepUpdate()])
  }, [user])

  // The identity check takes place outside the app, and the server hears of it a little later.
  useEffect(() => {
    let turn = 0
    let timer: ReturnType<typeof setTimeout>
    const stop = () => {
      turn += 1
      clearTimeout(timer)
    }
    const read = async (left: number) => {
      const own = turn
      await fetchCerified()
      if (left && own === turn) timer = setTimeout(() => read(left - 1), recheckTime)
    }
    read(0)
    const stopWatching = reaction(
      () => Store.appState === 'active',
      (isInFront) => {
        stop()
        if (isInFront) read(rechecks)
      },
    )
    return () => {
      stopWatching()
      stop()
    }
  }, [fetchCerified])

  return {
    /** Whose answer isn't known yet. */
    loader: [user?.profile, user?.identity].find((loader) => loader && !loader.isKnown),
    isPhoneBound: !!user?.phone,
    isIdentityAccepted: identity === KYC_STATE.PENDING || identity === KYC_STATE.PASS,
    isIdentityPending: identity === KYC_STATE.PENDING,
    fetchCerified,
  }
}
