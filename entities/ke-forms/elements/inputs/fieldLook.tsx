import {usePersistCallback} from '@vandro/hooks'
import {type PropsWithChildren, useEffect, useRef} from 'react'
import {StyleSheet} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit'
import {Shaker, type ShakerHandle} from '~/shared/ui/uikit-rke'
import {useKeForm} from '../../body/formContext'
import type {GroupParams} from '../../protocol/elementRecords'

type Group = GroupParams | null | undefined

/** A block of fields shows one error text, under its last field. */
export const isNeedRenderErrorDescription = (group: Group) => !group?.isGroup || !!group.isLast

export const isLaterInGroup = (group: Group) => !!group?.isGroup && !group.isFirst

/** The frame of a field in a block: only the block's outer corners are large. */
export const groupFrame = (group: Group) => [
  isLaterInGroup(group) && styles.afterAnother,
  !isNeedRenderErrorDescription(group) && styles.beforeAnother,
]

interface ErrorShakerProps extends PropsWithChildren {
  error?: string | null
  /** False keeps it still. A change of it alone shakes nothing. */
  canShake?: boolean
}

/** Shakes when an error comes, and after each submit that comes back with one. */
export function ErrorShaker({error, canShake = true, children}: ErrorShakerProps) {
  const {isSubmitting} = useKeForm()
  const shaker = useRef<ShakerHandle>(null)
  const shake = usePersistCallback(() => canShake && shaker.current?.animateShake())

  useEffect(() => {
    if (error && !isSubmitting) shake()
  }, [error, isSubmitting, shake])

  return (
    <Shaker ref={shaker} amp={4}>
      {children}
    </Shaker>
  )
}

const {xs} = TOKENS.radius

const styles = StyleSheet.create({
  afterAnother: {borderTopLeftRadius: xs, borderTopRightRadius: xs},
  beforeAnother: {marginBottom: 4, borderBottomLeftRadius: xs, borderBottomRightRadius: xs},
})
