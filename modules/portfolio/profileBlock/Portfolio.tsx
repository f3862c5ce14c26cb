/*
 * Draws two sections, albums and then photos, from the lists that `usePortfolioFacade` supplies,
 * and reports one opening event for both. Nothing is rendered until the first load is over, so the
 * inner component mounts with its lists in hand and its mount effect can count them. A section's
 * count and strip leave out rejected photos, while the opening event includes them. Presses go to
 * the navigation helpers, which log and then change the screen.
 */
import {getPFileImageSource} from '@vandro/utils'
import {useEffect, useEffectEvent} from 'react'
import {Box, BoxBrick} from '~/shared/ui/uikit/layout'
import {WideAlbumListItemPreset, WidePhotoListItemPreset} from '~/shared/ui/uikit-rke/presets'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {
  type AlbumsBlock,
  type PhotosBlock,
  type PortfolioBlock,
  PortfolioBlockCode,
  withShownItems,
} from './portfolioBlocks'
import {goToCreateScreen, goToItemScreen, goToListScreen} from './portfolioNavigation'
import {usePortfolioFacade} from './usePortfolioFacade'

/**
 * Limits the cards only, not the number in the header: 12 shown photos give "Фотографии 12" above
 * 9 cards.
 */
const visibleItemsCountByCode = {image: 9, album: 6}

/** The profile tab's block of albums and photos. */
export function Portfolio({title}: {title?: string}) {
  const {isLoading, data} = usePortfolioFacade()
  return isLoading ? null : <Overview title={title} details={data.details} />
}

function Overview({title, details}: {title?: string; details: [AlbumsBlock, PhotosBlock]}) {
  const [albums, photos] = details
  // Rejected photos count here too, as the list is not filtered yet.
  const hasImages = photos.details.length > 0

  // An effect event reads the current props without being a dependency of the effect that calls
  // it.
  const reportOpening = useEffectEvent(() =>
    PortfolioAnalytics.PortfolioOpen({
      portfolio_file_types: details.map(({code}) => code),
      portfolio_file_cnts: details.map(block => block.details.length),
      portfolio_albums_cnt: albums.details.length,
    }),
  )
  // The empty list ties the report to mounting, so a later refetch with other counts sends
  // nothing.
  useEffect(() => reportOpening(), [])

  return (
    <Box title={title} containerTestID="PortfolioBlock">
      <SettingBlock block={albums} hasImages={hasImages} />
      <SettingBlock block={photos} hasImages={hasImages} isLastBlock />
    </Box>
  )
}

interface SettingBlockProps {
  block: PortfolioBlock
  hasImages: boolean
  isLastBlock?: boolean
}

function SettingBlock({block, hasImages, isLastBlock}: SettingBlockProps) {
  const {code, title, details} = block
  // Of 5 photos with 2 rejected, `shown` gives the title its 3, while the header's press passes on
  // the full block and so reports 5.
  const shown = withShownItems(block)
  const count = shown.details.length

  /** Where all photos are rejected, the header offers to add one, and still leads to them. */
  const open = () => (details.length > 0 ? goToListScreen(block) : goToCreateScreen(code, hasImages))

  return (
    <BoxBrick
      title={count > 0 ? `${title} ${count}` : title}
      headerTestID={`PortfolioBlock_${code}`}
      buttonType={count > 0 ? 'chevron' : 'add'}
      disableBottomOffset={isLastBlock}
      onButtonPress={open}
    >
      {count > 0 && <PfilesList block={shown} />}
    </BoxBrick>
  )
}

/** The strip of previews, whose last card leads to the whole list. */
function PfilesList({block}: {block: PortfolioBlock}) {
  const visibleCount = visibleItemsCountByCode[block.code]

  function open(position: number, hasOverlay: boolean) {
    // The strip is cut from the start of the same list, so a card's position is also its index
    // here.
    const item = block.details[position]
    // This block is already filtered: of 12 photos with 2 rejected, the overlay reports 10 and 0
    // rejected, the header 12 and 2.
    if (hasOverlay) goToListScreen(block)
    else if (item) goToItemScreen(block.code, '_id' in item ? item._id : String(item.id))
  }

  if (block.code === PortfolioBlockCode.image) {
    const photos = block.details.slice(0, visibleCount).map(({url}) => ({url: getPFileImageSource(url).uri}))
    return <WidePhotoListItemPreset photos={photos} enableOverlayOnLastPhoto onPhotoPress={open} />
  }
  const albums = block.details.slice(0, visibleCount).map(({name, preview, pfiles}) => ({
    title: name,
    description: `${pfiles.length} фото`,
    previewUrl: getPFileImageSource(preview).uri,
  }))
  return <WideAlbumListItemPreset albums={albums} enableOverlayOnLastAlbum onAlbumPress={open} />
}
