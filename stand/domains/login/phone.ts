/** "+7 (999) 000-00-00" and "8 999 …" are the same number; accounts keep its digits. */
export function phoneDigits(text: string) {
  const digits = text.replace(/\D/g, '')
  return digits.length === 11 ? digits.replace(/^8/, '7') : digits
}

export const phoneText = (digits: string) =>
  `+${digits.replace(/^7(\d{3})(\d{3})(\d{2})(\d{2})$/, '7 $1 $2 $3 $4')}`
