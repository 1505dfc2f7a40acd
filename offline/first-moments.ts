import { wait } from './wait'

/** Android hosts take nothing in their web view's first moments. They pass while the program still starts. */
export const firstMoments = wait(50)
