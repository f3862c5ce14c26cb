import type {Echo, SubscriptionEchoArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'

/** The smallest subscription. To say something: `world.emit('echo', {topic, text})`, or the same by "/__stand/emit". */
export const domain: CreateDomain = () => ({
  subscription: {
    echo: ({topic, greeting}: SubscriptionEchoArgs) => ({
      initial: greeting ? [{topic, text: greeting}] : [],
      wants: (event: Echo) => event.topic === topic,
    }),
  },
})
