/** Shows just enough of an address for its owner to recognise it. */
export const maskEmail = (email: string) =>
  `${email.slice(0, 2)}***${email.slice(Math.max(0, email.indexOf('@')))}`

export const maskPhone = (phone: string) => `***${phone.slice(-3)}`
