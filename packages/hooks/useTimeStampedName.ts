// No screen reaches this.
import {useMemo} from 'react'

export const useTimeStampedName = (name: string) => useMemo(() => `${name}-${Date.now()}`, [name])
