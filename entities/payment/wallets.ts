import type {PaymentAmount} from './paymentRecords'

// The app is connected to neither wallet of the phones, so their methods are never offered.

export type WalletAnswer = {isSuccessful: true; response: object} | {isSuccessful: false; response: string}

export type RequestWalletSheet = (method: object, amount: PaymentAmount) => Promise<WalletAnswer>

const unavailable = async (_method: object) => false

const refused: RequestWalletSheet = async () => ({isSuccessful: false, response: 'not implemented'})

export const isApplePayMethodAvailable = unavailable
export const isGooglePayMethodAvailable = unavailable
export const requestApplePayPaymentSheet = refused
export const requestGooglePayPaymentSheet = refused
