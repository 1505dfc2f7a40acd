const curve = (Math.PI * 3000) / 180

/** A point of the map vendor's own system (BD-09) in the one that the rest of the country uses (GCJ-02): latitude first. */
export function bd09ToGcj02(latitude: number, longitude: number): [latitude: number, longitude: number] {
  const x = longitude - 0.0065
  const y = latitude - 0.006
  const distance = Math.sqrt(x * x + y * y) - 0.00002 * Math.sin(y * curve)
  const angle = Math.atan2(y, x) - 0.000003 * Math.cos(x * curve)
  return [distance * Math.sin(angle), distance * Math.cos(angle)]
}
