import { CategoryScale, Chart, LinearScale, LineController, LineElement, PointElement } from 'chart.js'

/** What the charts of this program are made of. Everything else of the library stays out of the build. */
Chart.register(CategoryScale, LinearScale, LineController, LineElement, PointElement)
Chart.defaults.font.family = getComputedStyle(document.body).fontFamily

export { Chart }
