/*
 * Joins the shared tasks, numbered 1 to 3, and the rewards into one document.
 */
import { bracketed, dotted, rewards, taskSections } from './city-tasks'

export default `
## 【参与规则】
${taskSections(1, [dotted, dotted, bracketed])}
${rewards}`
