import { client } from './client'

/** Sends an operation. Records and lists travel as their JSON text, everything else as it is. */
export const send = (operation: string, ...values: unknown[]) =>
  client.call(operation, ...values.map(value => (value && typeof value === 'object' ? JSON.stringify(value) : value)))
