/*
 * Holds the two password fields, their messages and the validity of the pair. A key in the first
 * field checks both fields again, since it can make or break the match; a key in the second sets
 * only its own message.
 */
import { reaction } from 'mobx'
import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { isUserRegisterPassword } from '@/core/texts/isUserRegisterPassword'

const longest = 16
const empty = { value: '', errorMessage: '' }

/**
 * A new password, typed twice and checked on every keystroke. `texts` is the dictionary prefix of its
 * messages.
 */
export function useNewPassword(texts: 'security.password' | 'security.fund') {
  const { t } = useTranslation()
  const [first, setFirst] = useState(empty)
  const [second, setSecond] = useState(empty)

  const clear = useCallback(() => {
    setFirst(empty)
    setSecond(empty)
  }, [])
  // An expired session leaves the page open under the login, where another user may sign in.
  useEffect(() => {
    // The user is read once, on mount: a page opened without one keeps its text when somebody
    // signs in.
    const { user } = Core.Launcher.user
    return reaction(
      () => Store.login,
      (isSignedIn) => isSignedIn && user && clear(),
    )
  }, [clear])

  const ruleError = (text: string) => (isUserRegisterPassword(text) ? '' : t(`${texts}.securityPasswordErr`))
  // A mismatch comes before the rule: "abc123" and "abc124" are told to differ, while "abcdef"
  // twice gets the rule's message. Two empty fields get none.
  const pairError = (password: string, repeated: string) =>
    password === repeated ? password && ruleError(password) : t(`${texts}.cfmPasswordErr`)

  const handleFirst = (value: string) => {
    setFirst({ value, errorMessage: ruleError(value) })
    // An empty repeat stays without a message until the user has typed there.
    setSecond({ ...second, errorMessage: second.value && pairError(value, second.value) })
  }
  const handleSecond = (value: string) => setSecond({ value, errorMessage: pairError(first.value, value) })

  const field = { type: 'password', autoComplete: 'new-password', maxLength: longest } as const
  return {
    password: second.value,
    clear,
    isValid: first.value === second.value && isUserRegisterPassword(first.value),
    firstField: { ...field, ...first, onChangeText: handleFirst },
    secondField: { ...field, ...second, onChangeText: handleSecond },
  }
}
