/*
 * Fills the contract with empty texts and calls without effect.
 */
import type {WebPage} from './contract'

export const webPage: WebPage = {
  origin: '',
  host: '',
  globalText: () => '',
  reload() {},
  open() {},
  goBack() {},
}
