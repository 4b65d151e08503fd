/** At least 6 characters without brackets, and not all of one kind: digits, letters or signs. */
export const isUserRegisterPassword = (text: string): boolean =>
  /^[^()]{6,}$/.test(text) && !/^(\d+|[a-z]+|[^a-z\d]+)$/i.test(text)
