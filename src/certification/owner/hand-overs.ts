import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

/** The vehicle that the owner's form opens with: one to apply for again, or one that another page wants certified. */
export const reCertificationVehicle = handOver('reCertificationVehicle', read.record)

/** The owner's form while the reader picks or types a model or logs in, and the names that were typed. */
export const approveCar = handOver('approveCar', read.record)

/** A typed model, for a page that wanted one from the vehicle library. */
export const ownerVehicleCar = handOver('ownerVehicleCar', read.record)

/** What the opener of the list of vehicles wants to find in the statistics. */
export const actionJsonString = handOver('actionJsonString', read.record)
