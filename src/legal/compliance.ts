import type { LocationQuery } from 'vue-router'

/** A visit that once came with `isCompliance` gets the built-in SDK list for as long as its web view lives. */
export function noteCompliance(query: LocationQuery) {
  if (query.isCompliance) sessionStorage.setItem('isCompliance', 'true')
}

/** A route guard. The built-in list is opened without the query. */
export const toBuiltInSdkList = () => (sessionStorage.getItem('isCompliance') ? '/third-party-sdk-h' : true)
