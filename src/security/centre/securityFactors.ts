import type { User } from '@/account/user/User'

type Account = Pick<User, 'pw_l' | 'pw_w' | 'email' | 'phone' | 'kycStatus'>

/** What the security level counts. The identity page has a rule of its own for "verified". */
export function securityFactors(user: Account | null | undefined) {
  const { level, isAutoKyc1, currentLevel, kyc3Status } = user?.kycStatus ?? {}
  return {
    password: !!user?.pw_l,
    fundPassword: !!user?.pw_w,
    email: !!user?.email,
    phone: !!user?.phone,
    identity: (level !== 0 || !!isAutoKyc1) && (currentLevel === 3 || kyc3Status === 1),
  }
}
