/*
 * Declares the two events of the stories row.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'

export const StoriesAnalytics = eventTable({StoryBlockShow: event(), StoryBlockClick: event()})
