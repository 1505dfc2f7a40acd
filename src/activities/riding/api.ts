import { answerOf, callByName } from '@/frame/server'

/** Hands in the pictures of a group ride for review. Each list of pictures is joined by commas. */
export const publishRidingActivity = (ride: {
  ridingActivityId: string
  ridingActivityTitle: string
  ridingActivityDesc: string
  cover: string
  ridingRoadImg: string
  ridingMemberImg: string
  ridingProcessImg: string
}) => answerOf(callByName('publishRidingActivity', ride), () => {})
