import {useCallback} from 'react'
import type {PortalName} from '../routeParams'
import {openPortal} from './openPortal'

/** Gives the function that opens a portal window. It takes nothing, so it can be a press handler. */
export const useNavigateToPortal = ({name}: {name: PortalName}) => useCallback(() => openPortal(name), [name])
