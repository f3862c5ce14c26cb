/*
 * Renders the gallery's heading and a tip that can be dismissed for good. A flag in JSON storage
 * remembers the dismissal: it is read once after mounting and written when the tip is closed.
 */
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {NBSP, noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {GallerySectionTitle} from './SectionTitle'
import {TipBlock} from './TipBlock'

const TITLE = 'Все фото'

/**
 * The no-break spaces tie short words and dashes to their neighbours, so that no line ends or
 * starts with one.
 */
const TIPS = [
  `Покажите на${NBSP}фото результат вашей работы. Так клиенты убедятся, что вы${NBSP}— настоящий зелко.`,
  `Выбирайте качественные снимки, на${NBSP}которых видно результат вашей работы.`,
  `Не${NBSP}добавляйте фото с${NBSP}вашими контактами${NBSP}— они не${NBSP}пройдут проверку.`,
]

/**
 * Dismissals are stored under this key. Under another one, the tip would return for those who have
 * closed it.
 */
const TIP_HIDDEN_KEY = 'IS_PORTFOLIO_TIP_HIDDEN'

const PortfolioRepository = {
  isPortfolioTipHidden: () => JsonStorage.read(TIP_HIDDEN_KEY, false),
  setIsPortfolioTipHidden: (isHidden: boolean) => JsonStorage.saveItem(TIP_HIDDEN_KEY, isHidden),
}

/** What stands above the gallery's tiles: the title and, until it has been closed once, a tip. */
export function GalleryHead() {
  // Starts as hidden, so that a tip closed earlier doesn't flash up before the storage has
  // answered.
  const [isTipHidden, setIsTipHidden] = useState(true)

  useEffect(() => {
    void PortfolioRepository.isPortfolioTipHidden().then(setIsTipHidden)
  }, [])

  function hideTip() {
    // Set before the write, so the tip goes at once.
    setIsTipHidden(true)
    // Should the write fail, the tip merely comes again next time.
    PortfolioRepository.setIsPortfolioTipHidden(true).catch(noop)
  }

  return (
    <>
      <GallerySectionTitle>{TITLE}</GallerySectionTitle>
      {!isTipHidden && <TipBlock tips={TIPS} style={styles.tip} onClose={hideTip} />}
    </>
  )
}

const styles = StyleSheet.create({tip: {marginHorizontal: 16, marginBottom: 24}})
