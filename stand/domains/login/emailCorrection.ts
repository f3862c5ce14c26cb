/** Slips of the finger, each with the domain that was meant. */
const DOMAINS: Record<string, string> = {
  'gmail.ru': 'gmail.com',
  'gmail.con': 'gmail.com',
  'gmial.com': 'gmail.com',
  'maii.ru': 'mail.ru',
  'yndex.ru': 'yandex.ru',
}

export function emailCorrection(email: string) {
  const [name, domain = ''] = email.split('@')
  const meant = DOMAINS[domain.toLowerCase()]
  return {success: true, suggestions: meant ? [`${name}@${meant}`] : []}
}
