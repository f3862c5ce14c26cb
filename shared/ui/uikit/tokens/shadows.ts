/** Spread a whole record into a style: each platform takes the properties that it honours. */
export const shadows = {
  s: {
    boxShadow: '0px 6px 20px 0px rgba(24, 24, 24, 0.04)',
    elevation: 1,
    shadowOffset: {width: 0, height: 6},
    shadowRadius: 10,
    shadowOpacity: 0.04,
    shadowColor: 'rgb(24, 24, 24)',
  },
  m: {
    boxShadow: '0px 8px 30px 0px rgba(24, 24, 24, 0.08)',
    elevation: 1,
    shadowOffset: {width: 0, height: 8},
    shadowRadius: 15,
    shadowOpacity: 0.08,
    shadowColor: 'rgb(24, 24, 24)',
  },
  cardM: {
    boxShadow: '0px 10px 30px 0px rgba(54, 54, 56, 0.07)',
    elevation: 1,
    shadowOffset: {width: 0, height: 10},
    shadowRadius: 30,
    shadowOpacity: 0.07,
    shadowColor: 'rgb(54, 54, 56)',
  },
  cardL: {
    boxShadow: '0px 5px 30px 0px rgba(0, 0, 0, 0.15)',
    elevation: 1,
    shadowOffset: {width: 0, height: 5},
    shadowRadius: 30,
    shadowOpacity: 0.15,
    shadowColor: 'rgb(0, 0, 0)',
  },
  cardLL: {
    // Ten times as dark as `shadowOpacity` says: both are as the designers gave them.
    boxShadow: '0px 8px 50px 0px rgba(0, 0, 0, 0.8)',
    elevation: 1,
    shadowOffset: {width: 0, height: 8},
    shadowRadius: 50,
    shadowOpacity: 0.08,
    shadowColor: 'rgb(0, 0, 0)',
  },
}
