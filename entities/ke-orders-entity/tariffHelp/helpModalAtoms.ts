import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import type {TariffHelp} from './tariffs'

interface HelpModal {
  isVisible: boolean
  isLoading: boolean
  tariffHelp: TariffHelp | null
}

/** The sheet that explains tariffs on an order's card. */
export const helpModalAtom = accountAtom<HelpModal>({isVisible: false, isLoading: false, tariffHelp: null})

const setterOf = <Field extends keyof HelpModal>(field: Field) =>
  atom(null, (_get, set, value: HelpModal[Field]) =>
    set(helpModalAtom, modal => ({...modal, [field]: value})),
  )

export const setHelpModalVisibleAtom = setterOf('isVisible')
export const setHelpModalLoadingAtom = setterOf('isLoading')
export const setHelpModalObjectAtom = setterOf('tariffHelp')
