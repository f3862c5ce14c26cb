import {isAnyOf} from '@reduxjs/toolkit'
import {afterReducers} from '@vandro/ke-common/store/afterReducers'
import {logger} from '@vandro/ke-logger'
import {
  getMessengersData,
  getReSortedList,
  gotChats,
  gotMessages,
  gotMessengers,
  gotMessengersMessages,
  renewMessengersList,
} from '~/entities/messenger'
import {interactions} from '~/platform/interactions'

const bringsNews = isAnyOf(gotMessengers, gotMessengersMessages, gotChats, gotMessages)

/** Puts the messengers in the order of their latest messages again, once that disturbs no animation. */
export const messengersSort = afterReducers((action, {getState, dispatch}) => {
  if (!bringsNews(action)) return
  interactions.runAfter(() => {
    try {
      const {relType} = action.payload
      const data = getMessengersData(getState(), relType)
      if (!data) return
      const sorted = getReSortedList(data)
      if (sorted.some((key, place) => key !== data.messengersList[place])) {
        dispatch(renewMessengersList(relType, sorted))
      }
    } catch (error) {
      logger.error({msgData: {error}}, 'Error in resorting messengers list')
    }
  })
})
