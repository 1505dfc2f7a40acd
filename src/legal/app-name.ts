import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'

export const merchantEdition = 'Velorn商家版'
export const factoryEdition = 'Velorn厂家版'

/** The name that a page calls the app by: editions hand theirs over as the query `name`. */
export const useAppName = (fallback = 'Velorn') => queryText(useRoute().query.name) || fallback
