import type { RouteRecordRaw } from 'vue-router'
import { activitiesRoutes } from './activities/routes'
import { certificationRoutes } from './certification/routes'
import { circlesRoutes } from './circles/routes'
import { contentRoutes } from './content/routes'
import { creatorsRoutes } from './creators/routes'
import { energyRoutes } from './energy/routes'
import { inspectionRoutes } from './inspection/routes'
import { legalRoutes } from './legal/routes'
import { mallRoutes } from './mall/routes'
import { merchantsRoutes } from './merchants/routes'
import { officersRoutes } from './officers/routes'
import { ordersRoutes } from './orders/routes'
import { toolsRoutes } from './tools/routes'
import { usedRoutes } from './used/routes'
import { vehiclesRoutes } from './vehicles/routes'
import { frameRoutes } from './frame/pages/routes'

/** Every page of the main entry, each loaded when it is first opened. */
export const pages: RouteRecordRaw[] = [
  ...frameRoutes,
  ...contentRoutes,
  ...vehiclesRoutes,
  ...usedRoutes,
  ...inspectionRoutes,
  ...mallRoutes,
  ...ordersRoutes,
  ...circlesRoutes,
  ...creatorsRoutes,
  ...activitiesRoutes,
  ...energyRoutes,
  ...certificationRoutes,
  ...officersRoutes,
  ...merchantsRoutes,
  ...toolsRoutes,
  ...legalRoutes,
]
