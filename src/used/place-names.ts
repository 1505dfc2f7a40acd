const kindOfPlace = /(省|特别行政区|(壮族|回族|维吾尔)?自治区|市)$/

/** A province or city as riders say it: "新疆" for "新疆维吾尔自治区". */
export const bareName = (name: string) => name.replace(kindOfPlace, '')

/** `formatPlace` with bare names, which a province may share with another of its cities. */
export const placeText = (province: string, city: string) =>
  (province === city ? '' : bareName(province)) + bareName(city)
