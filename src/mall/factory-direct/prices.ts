/** A price's whole part and its decimals; what is missing of either is "00". */
export function splitPrice(price: string) {
  const [whole, decimals] = price.split('.')
  return [whole || '00', decimals || '00']
}
