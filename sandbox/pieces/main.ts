/*
 * Gathers single components under one router and starts it as a page of its own. The table maps an
 * address to a component, the router is built from it with the base "/pieces", and the three calls
 * at the end run in sequence: the promise first, then the router's setup, then the start with that
 * same router.
 */
import '@/frame/ui/theme.css'
import { carryPromise } from '@/frame/start/promise'
import { createEntryRouter, setupRouter } from '@/frame/start/router'
import { startWhenLoaded } from '@/frame/start/start'
import Comments from './comments.vue'
import Feed from './feed.vue'
import MomentLikers from './moment-likers.vue'
import OwnPosts from './own-posts.vue'
import Related from './related.vue'
import Replies from './replies.vue'
import SaleGoods from './sale-goods.vue'
import Agreement from './service/agreement.vue'
import ModelForm from './service/model-form.vue'
import ModelOrder from './service/model-order.vue'
import ShopCards from './shop-cards.vue'
import Uploader from './uploader.vue'
import WholeCountry from './whole-country.vue'

/**
 * The paths are written without the base, so "/feed" opens at "/pieces/feed". That prefix must
 * stay the one under which serve.ts mounts the page.
 */
const router = createEntryRouter(
  [
    { path: '/details-article/:id', name: 'details-article', component: Comments },
    { path: '/posts/:id', name: 'posts', component: Replies },
    { path: '/feed', component: Feed },
    { path: '/moment-likers', component: MomentLikers },
    { path: '/own-posts', component: OwnPosts },
    { path: '/related', component: Related },
    { path: '/sale-goods', component: SaleGoods },
    { path: '/shop-cards', component: ShopCards },
    { path: '/uploader', component: Uploader },
    { path: '/whole-country', component: WholeCountry },
    { path: '/form', component: ModelForm },
    { path: '/order/:number', component: ModelOrder },
    { path: '/agreement', component: Agreement },
  ],
  '/pieces',
)

carryPromise()
setupRouter(router)
startWhenLoaded(router)
