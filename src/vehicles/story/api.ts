import { answerOf, callByName } from '@/frame/server'
import { readStory } from './model-story'

export const fetchModelStory = (modelId: string) => answerOf(callByName('fetchModelStory', { modelId }), readStory)
