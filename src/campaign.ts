/*
 * Starts the campaign pages under /zt. The storage guard is imported first because imports run in
 * order, and the router is set up before the start receives it.
 */
import '@/frame/start/guard-storage'
import '@/frame/ui/theme.css'
import { campaignNotFound } from '@/frame/pages/routes'
import { createEntryRouter, setupRouter } from '@/frame/start/router'
import { startWhenLoaded } from '@/frame/start/start'
import { campaignRoutes } from './activities/campaign-routes'

const router = createEntryRouter([...campaignRoutes, campaignNotFound], '/zt')

setupRouter(router)
startWhenLoaded(router)
