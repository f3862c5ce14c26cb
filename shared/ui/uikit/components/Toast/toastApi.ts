import type {ReactNode} from 'react'
import type {ToastDesign} from './toastDesigns'

export interface ToastOptions {
  design?: ToastDesign
  /** Milliseconds until the toast hides itself. */
  duration?: number
  permanent?: boolean
  /** Dismisses the keyboard and takes every touch beside the toast until it is gone. */
  withBlocking?: boolean
}

interface ToastApi {
  showToast(child: ReactNode, options?: ToastOptions): void
  hideToast(): void
  destroyToast(): void
}

let api: ToastApi | undefined

/** `ToastController` calls this when it is mounted. Toasts shown before that are lost. */
export function setApi(operations: ToastApi) {
  api = operations
}

export const showToast = (child: ReactNode, options?: ToastOptions) => api?.showToast(child, options)

/** Slides the toast out. */
export const hideToast = () => api?.hideToast()

/** Removes the toast at once. */
export const destroyToast = () => api?.destroyToast()
