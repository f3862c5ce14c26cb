/** The places from which premium access to orders is offered. */
export const PremiumSubsSource = {
  BOARD: 'board',
  BOARD_REPEAT: 'board_repeat',
  ORDER: 'order',
  BALANCE: 'balance',
  CHATS: 'chats',
  DEEPLINK: 'deeplink',
} as const

export type PremiumSubsSource = (typeof PremiumSubsSource)[keyof typeof PremiumSubsSource]
