/*
 * Starts the app: builds the router around the pages, sets it up and hands it to the start.
 * Imports run in their order, so `guard-storage` has to stay first to run before the modules that
 * follow it.
 */
import '@/frame/start/guard-storage'
import '@/frame/ui/theme.css'
import '@/frame/start/page-transitions.css'
import App from '@/frame/start/App.vue'
import { carryPromise } from '@/frame/start/promise'
import { createEntryRouter, setupRouter } from '@/frame/start/router'
import { startWhenLoaded } from '@/frame/start/start'
import { pages } from './routes'

/**
 * The catch-all ranks below the pages' own paths, so it only takes addresses that no page matches.
 */
const router = createEntryRouter([
  { path: '/', name: 'homeIndex', component: App, redirect: '/home', children: pages },
  { path: '/:pathMatch(.*)', redirect: '/404' },
])

carryPromise()
setupRouter(router)
startWhenLoaded(router)
