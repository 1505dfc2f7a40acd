import { handOver } from '@/frame/page'
import { readExploreTask } from './api'

/** The reader's current task. Whoever opens the pages may store it; no page does. */
export const storedTask = handOver('myData', readExploreTask).peek
