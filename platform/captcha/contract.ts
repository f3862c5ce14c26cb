import type {ComponentType, ReactNode, Ref} from 'react'

/** Covers the screen while it is open, and asks the specialist for something only when it has doubts. */
export type Captcha = ComponentType<CaptchaProps>

export interface CaptchaHandle {
  open(): void
}

interface CaptchaProps {
  ref?: Ref<CaptchaHandle>
  siteKey: string
  /** The site that the key belongs to. */
  baseUrl: string
  loadingIndicator: ReactNode
  header: ReactNode
  backgroundColor: string
  onVerify(token: string): void
  /** The token given last is worth nothing any more. */
  onExpire(): void
}
