import type {CreateDomain} from '../../contract'

export const domain: CreateDomain = () => ({
  query: {
    keSearchBoardItems: () => ({
      serverTs: Math.floor(Date.now() / 1000),
      totalCount: 1,
      items: [
        {
          __typename: 'KeSearchSnippet',
          id: '1',
          type: 'SNIPPET',
          title: 'Репетитор по физике',
          lastUpdateDate: 1,
        },
      ],
    }),
  },
})
