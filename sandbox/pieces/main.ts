import '@/frame/ui/theme.css'
import { carryPromise } from '@/frame/start/promise'
import { createEntryRouter, setupRouter } from '@/frame/start/router'
import { startWhenLoaded } from '@/frame/start/start'
import Comments from './comments.vue'
import Feed from './feed.vue'
import Invitations from './invitations.vue'
import Moments from './moments.vue'
import OwnPosts from './own-posts.vue'
import Pictures from './pictures.vue'
import Places from './places.vue'
import Related from './related.vue'
import Replies from './replies.vue'
import SaleGoods from './sale-goods.vue'
import Agreement from './service/agreement.vue'
import ModelForm from './service/model-form.vue'
import ModelOrder from './service/model-order.vue'
import ShopCards from './shop-cards.vue'
import Tabs from './tabs.vue'

const router = createEntryRouter(
  [
    { path: '/vehicle-details/:id', name: 'vehicle-details', component: Invitations },
    { path: '/details-article/:id', name: 'details-article', component: Comments },
    { path: '/posts/:id', name: 'posts', component: Replies },
    { path: '/feed', component: Feed },
    { path: '/moments', component: Moments },
    { path: '/own-posts', component: OwnPosts },
    { path: '/pictures', component: Pictures },
    { path: '/places', component: Places },
    { path: '/related', component: Related },
    { path: '/sale-goods', component: SaleGoods },
    { path: '/shop-cards', component: ShopCards },
    { path: '/tabs', component: Tabs },
    { path: '/form', component: ModelForm },
    { path: '/order/:number', component: ModelOrder },
    { path: '/agreement', component: Agreement },
  ],
  '/pieces',
)

carryPromise()
setupRouter(router)
startWhenLoaded(router)
