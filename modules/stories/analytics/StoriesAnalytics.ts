import type {EventParams} from '@vandro/analytics/events'
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

export const StoriesAnalyticsActions = {
  StoryBlockShow: 'StoryBlockShow',
  StoryBlockClick: 'StoryBlockClick',
} as const

class StoriesAnalyticsClass extends ClickHouseEventCreator {
  StoryBlockShow = (params: EventParams) => this.track(StoriesAnalyticsActions.StoryBlockShow, params)

  StoryBlockClick = (params: EventParams) => this.track(StoriesAnalyticsActions.StoryBlockClick, params)
}

export const StoriesAnalytics = new StoriesAnalyticsClass()
