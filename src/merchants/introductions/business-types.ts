/*
 * Finds the title and pictures that introduce a business type. Picture addresses are put together
 * from a name and a number, so the lists below hold just the numbers, in the order in which the
 * pictures are given.
 */
import { sitePicture } from '@/frame/ui/site-pictures'

const introductionPicture = (name: string) => sitePicture(`2020/12/${name}.png?time=1679041387`)

const numbered = (name: string, numbers: number[]) => numbers.map(number => introductionPicture(name + number))

/** `contactPicture` stands behind the consulting number. */
const introduction = (title: string, name: string, numbers: number[], contactPicture: string) => ({
  title,
  pictures: numbered(name, numbers),
  contactPicture: introductionPicture(contactPicture),
})

/**
 * The keys are strings because a Map doesn't convert: the number 2 wouldn't find '2'. The numbers
 * are parts of picture names, so 21 stands for `openDrivingSchool21`, not a twenty-first picture.
 */
const introductions = new Map([
  ['2', introduction('试驾客户', 'testDrivex', [1, 2, 3, 4, 5], 'inquiry7')],
  ['3', introduction('电话客户', 'telephone', [1, 2, 3, 4], 'inquiry7')],
  ['5', introduction('一口价业务介绍', 'onePrice', [1, 2, 3, 4, 5, 6], 'inquiry6')],
  ['6', introduction('二手车业务', 'usedCar', [1, 2, 3, 4], 'inquiry6')],
  ['7', introduction('商家活动', 'activeShop', [1, 2, 3, 4], 'inquiry6')],
  ['8', introduction('驾校报名', 'openDrivingSchool', [1, 21, 32, 41, 5], 'inquiry6')],
  ['9', introduction('租车业务介绍', 'rentCar', [1, 2, 3, 4, 5], 'inquiry6')],
  ['10', introduction('收车业务介绍', 'usedCarCollection', [1, 2, 3, 4, 5], 'inquiry6')],
])
const inquiries = introduction('询价客户', 'inquiry', [1, 2, 3, 4, 5], 'inquiry7')

/** Type 1, price inquiries, also stands in for unknown types. */
export const introductionOf = (businessType: string) => introductions.get(businessType) ?? inquiries

/**
 * Goes on from the pictures 1 to 5 of type 10.
 */
export const collectionSetUpPictures = numbered('usedCarCollection', [6, 7, 8])
