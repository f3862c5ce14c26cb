import type {WebPage} from './contract'

export const webPage: WebPage = {reload() {}, open() {}, goBack() {}}
