/*
 * Shows the text inputs in their variants: plain, password, code, labelled, disabled and search.
 * Three of them are controlled by local state, and the email field also checks its text on each
 * render.
 */
import { useState } from 'react'
import { Input } from '../inputs/Input'
import { SearchBar } from '../inputs/SearchBar'
import { Section } from './Section'

/**
 * Stands in for a request: it sends nothing and resolves to true at once.
 */
const sendCode = async () => true

export function InputSection() {
  const [email, setEmail] = useState('')
  // Kept as text, so a half-typed number such as "0." survives. The error under this field is a
  // constant and stays whatever is typed.
  const [amount, setAmount] = useState('0.25')
  const [search, setSearch] = useState('btc')
  // An empty field is not an error yet. "ab" is wrong, while "a@" already passes, since the check
  // looks just for the sign.
  const isWrong = email !== '' && !email.includes('@')
  return (
    <Section title="Inputs">
      <Input
        placeholder="Email"
        value={email}
        onChangeText={setEmail}
        helperMessage="We send a code to this address."
        errorMessage={isWrong ? 'This is no email address.' : undefined}
      />
      <Input type="password" placeholder="Password" defaultValue="secret" renderErrorMessage={false} />
      <Input type="code" placeholder="Email code" onGetCode={sendCode} renderErrorMessage={false} />
      <Input
        type="code"
        placeholder="SMS code"
        codeProps={{ disabled: true, activeOpacity: 0.5 }}
        renderErrorMessage={false}
      />
      <Input
        backdrop
        label="Amount"
        labelStyle={{ marginBottom: 8, fontSize: 12, fontWeight: 'normal' }}
        value={amount}
        onChangeText={setAmount}
        keyboardType="numeric"
        onFocusfixToEnd
        errorMessage="At least 1 USDT"
      />
      <Input placeholder="Disabled" disabled renderErrorMessage={false} />
      <SearchBar placeholder="Search" value={search} onChangeText={setSearch} />
    </Section>
  )
}
