/** Stands in a route table for a page that doesn't exist yet. */
export const notBuilt = () => import('./NotFound.vue')
