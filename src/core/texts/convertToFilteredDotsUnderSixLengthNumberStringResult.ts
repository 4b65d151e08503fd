/** The digits of a typed or pasted verification code, which has at most six. */
export function convertToFilteredDotsUnderSixLengthNumberStringResult(value: unknown) {
  const digits = String(value).replace(/\D/g, '')
  return digits.length <= 6 ? { success: true, newString: digits } : { success: false, newString: '' }
}
