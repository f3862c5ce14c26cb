/*
 * Shows the bid counter as a banner until the server reports it over, then remembers that in
 * storage. The wrapper reads the stored flag first and mounts the inner banner, which sends the
 * query, only when no flag is found. The inner banner reports the end back through setIsNeedHide,
 * which unmounts it.
 */
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BidCounter} from './BidCounter'
import {useKeProfileNewbieBidCounterQuery} from './bidCounter.generated'

const BID_COUNTER_NEED_HIDE_KEY = 'BID_COUNTER_NEED_HIDE_KEY'

const getHideBidCounter = async () => Boolean(await JsonStorage.getItem(BID_COUNTER_NEED_HIDE_KEY))

/**
 * A failed write is only logged. The banner still goes away through state, and the next mount asks
 * the server again.
 */
function setHideBidCounter() {
  JsonStorage.saveItem(BID_COUNTER_NEED_HIDE_KEY, 'true').catch(error =>
    logger.warn(
      {msgData: {error}, tags: [DomainEnum.KE_CORE]},
      `Ошибка при записи ${BID_COUNTER_NEED_HIDE_KEY} в хранилище`,
    ),
  )
}

/** Once the server has said that the counter is over, this phone never asks again. */
export function BidCounterBannerWrapper() {
  // Starts hidden, so nothing is drawn or asked before the flag has been read.
  const [isNeedHide, setIsNeedHide] = useState(true)
  useEffect(() => void getHideBidCounter().then(setIsNeedHide), [])
  return isNeedHide ? null : <BidCounterBanner setIsNeedHide={setIsNeedHide} />
}

function BidCounterBanner({setIsNeedHide}: {setIsNeedHide(isHidden: boolean): void}) {
  const styles = useStyleSheet(styleSheet)
  const prepId = useAtomValue(profileIdAtom)
  const {data, isFetching, isSuccess} = useKeProfileNewbieBidCounterQuery({prepId})
  const allowance = data?.keProfileNewbieBidCounter

  // A query that waits for the network has no record either, nor has the answer for nobody.
  const isAnswered = isSuccess && !isFetching && prepId !== ''
  // A missing record counts as the end just like isNeedHide, but only in a settled answer for a
  // known profile, since the result is stored for good.
  const isOver = isAnswered && (!allowance || allowance.isNeedHide)
  useEffect(() => {
    if (!isOver) return
    setHideBidCounter()
    setIsNeedHide(true)
  }, [isOver, setIsNeedHide])

  if (isFetching || !allowance || allowance.isNeedHide) return null
  return <BidCounter {...allowance.counter} inBanner style={styles.card} />
}

const styleSheet = createStyleSheet(({theme}) => ({
  card: {margin: 8, padding: 16, backgroundColor: theme.colors.g100},
}))
