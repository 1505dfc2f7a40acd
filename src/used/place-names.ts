const kindOfPlace = /(省|特别行政区|(壮族|回族|维吾尔)?自治区|市)$/

/** A province or city as riders say it: "新疆" for "新疆维吾尔自治区". */
export const bareName = (name: string) => name.replace(kindOfPlace, '')

/** Province and city in one, a municipality only once. */
export const placeText = (province: string, city: string) =>
  (province === city ? '' : bareName(province)) + bareName(city)
