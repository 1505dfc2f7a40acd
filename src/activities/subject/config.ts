/*
 * Reads a subject's file into one typed record, whichever of two forms the file has. A topic title
 * in `conf` marks the flat form; a file without one first goes through `flatten`, which renames
 * its members into the flat form's words. From there the same readers serve both. A new setting is
 * therefore read from the flat record and, if module files have it too, must also be carried over
 * in `flatten`.
 */
import { read } from '@/frame/server'
import type { ActivityConfig } from '../api'
import { readColours } from '../look'

const { record, list, text } = read

/**
 * The keys are the flags of the flat form, the values the names by which the module form selects
 * the same fields. `flatten` translates with both, while `readSignUp` uses just the keys, whose
 * order becomes the order of `asks`.
 */
const personFields = { username: 'userName', phone: 'phone', lodging: 'needStay' }
const clubFields = {
  club: 'clubName',
  clubContacts: 'userName',
  clubPhone: 'phone',
  clubNum: 'clubJoinNumber',
  lodging: 'needStay',
  clubMailAddress: 'mailAddress',
}

/** A file in the module form, in the words of the flat form. */
function flatten(file: ActivityConfig): read.Raw {
  const [conf, page, topic, date] = [file.conf, file.pageInfo, file.shortTopicMoudel, file.date].map(record)
  // A missing module is read as an empty record, so its members simply come out undefined below.
  const [forms, essays] = [file.enterInfo, file.essayMoudel].map(record)

  // Turns the list of selected names into one flag per field. With 'userName' and 'needStay'
  // selected for a club, `clubContacts` and `lodging` are true and its other flags false.
  function formOf(kind: 'personEnter' | 'clubEnter', fields: Record<string, string>) {
    const { name, fontColor, bgColor, inputColor } = record(forms[kind])
    const selected = list(conf[`${kind}Selects`], entry => record(entry).name)
    const asked = Object.entries(fields).map(([flag, field]) => [flag, selected.includes(field)])
    return {
      show: conf[kind],
      name,
      titleColor: fontColor,
      inputBgColor: bgColor,
      inputColor,
      ...Object.fromEntries(asked),
    }
  }

  // Page members ending in btnColor or btnBgColor, in upper or lower case, keep their names, as
  // `downBtnBgColor` does. Other page members are lost unless they are listed here, so `footBgImg`
  // doesn't come through.
  return {
    ...Object.fromEntries(Object.entries(page).filter(([name]) => /btn(Bg)?Color$/i.test(name))),
    topictitle: record(topic.shortTopicInfo).title,
    topictitleImg: topic.bgImg,
    headerimg: page.actCover,
    headerRedirectUrl: page.redirectUrl,
    backgroundColor: page.bgColor,
    applyStart: date.beginTime,
    applyEnd: date.endTime,
    actDesc: file.actDesc,
    imgInfo: file.imgInfo,
    carList: file.carList,
    applyform: { personEnter: formOf('personEnter', personFields), clubEnter: formOf('clubEnter', clubFields) },
    explain: { personEnter: record(forms.personEnter).remark, clubEnter: record(forms.clubEnter).remark },
    news: {
      ...essays,
      titleBg: essays.bgImg,
      defaultSize: read.number(essays.defaultSize) || 3,
      newsidList: essays.essayList,
    },
  }
}

/** The named members of a record, as texts. */
function texts<Name extends string>(raw: unknown, ...names: Name[]) {
  // The cast holds because the entries are built from `names` alone, one for each.
  const from = record(raw)
  return Object.fromEntries(names.map(name => [name, text(from[name])])) as Record<Name, string>
}

const readEntry = (raw: unknown) => ({ ...texts(raw, 'subject', 'type'), id: read.asSent(record(raw).id) })

/**
 * A section the file lacks stays undefined, which lets the page tell it from an empty one.
 * Something present but broken, such as a text in place of a record, still reaches the reader and
 * gives a section with empty lists.
 */
const section = <Section>(raw: unknown, readSection: (from: read.Raw) => Section) =>
  raw ? readSection(record(raw)) : undefined

function readSignUp(flat: read.Raw) {
  const [forms, explain] = [flat.applyform, flat.explain].map(record)
  const [start, end] = [flat.applyStart, flat.applyEnd].map(read.time)

  // The two colour fallbacks run in opposite directions: for the label the setting shared by both
  // forms wins over the form's own, for the text in the boxes the form's own wins.
  function readForm(kind: 'personEnter' | 'clubEnter', fields: object) {
    const from = record(forms[kind])
    return {
      ...texts(from, 'name', 'titleColor'),
      isOffered: read.flag(from.show),
      asks: Object.keys(fields).filter(flag => read.flag(from[flag])),
      look: {
        label: text(forms.titleColor) || text(from.titleColor),
        boxBackground: text(from.inputBgColor),
        boxText: text(from.inputColor) || text(forms.inputColor),
      },
      explanation: text(explain[kind]),
    }
  }

  return {
    person: readForm('personEnter', personFields),
    club: readForm('clubEnter', clubFields),
    explanationColour: text(explain.textColor),
    qrCodeImg: text(flat.qrCodeImg),
    /** Without both times the sign-up is always open. */
    window: start && end ? { start, end } : undefined,
    able: readColours(flat.ablebtnColor, flat.ableBtnBgColor),
    unable: readColours(flat.unablebtnColor, flat.unableBtnBgColor),
    submit: readColours(flat.applybtnColor, flat.applybtnBgColor),
  }
}

/**
 * Ids become texts, and entries without one are dropped, null included: [{ id: 7 }, null] gives
 * ['7'].
 */
const readIds = (entries: unknown) => list(entries, entry => text(record(entry).id)).filter(Boolean)

/**
 * Without a `defaultSize` a flat file shows all its news, hence Infinity. A module file never gets
 * that far, since `flatten` has already put 3 in place of a missing size or 0.
 */
const readNews = (news: read.Raw) => ({
  ...texts(news, 'titleBg', 'bgColor', 'buttonText'),
  colours: {
    title: text(news.titleColor) || '#333333',
    views: text(news.detailColor) || '#999999',
    line: text(news.lineColor) || '#f2f2f2',
  },
  button: readColours(news.buttonTextColor, news.buttonBgColor),
  ids: readIds(news.newsidList),
  defaultSize: read.number(news.defaultSize, Infinity),
  isShuffled: text(news.listOrder) === '2',
})

/** The page title of a file in the module form. The flat form, marked by its topic, has none. */
export const pageNameOf = (file: ActivityConfig) =>
  record(file.conf).topictitle ? undefined : text(record(file.pageInfo).pageName)

/** The ids in a subject's whole list of news: the modules', and without such a module those of the flat form. */
export const newsIdsOf = ({ conf, essayMoudel }: ActivityConfig) =>
  readIds(essayMoudel ? record(essayMoudel).essayList : record(record(conf).news).newsidList)

/** Reads a subject's file, in the flat form or the module form. */
export function formatConfig(file: ActivityConfig) {
  const pageName = pageNameOf(file)
  // The comparison is with undefined because an empty page name still belongs to a module file,
  // which has to be flattened.
  const flat = pageName === undefined ? record(file.conf) : flatten(file)
  // Sections read through `section` may be undefined, while the texts, lists, colours and `signUp`
  // are there for every file. `flatten` builds `news` itself, so a module file always has it, but
  // it passes on no rule, ticker, slider, recommendations or photos.
  return {
    pageName,
    ...texts(flat, 'topictitle', 'topictitleImg', 'backgroundColor', 'footBgImg'),
    ...texts(flat, 'headerimg', 'headerRedirectUrl', 'topBgImg', 'ruleBgColor'),
    rule: section(flat.rule, rule => texts(rule, 'ruletext', 'backgroundColor', 'titleColor')),
    actDesc: texts(flat.actDesc, 'showDesc', 'hideDesc', 'bgImg', 'bgColor', 'fontColor'),
    advertise: section(flat.advertise, ticker => ({
      ...texts(ticker, 'titleBg', 'subjectColor'),
      entries: list(ticker.adverList, readEntry),
    })),
    slider: section(flat.slider, slider => ({
      ...texts(slider, 'titleBg', 'leftArrow', 'rightArrow', 'backgroundColor', 'subjectColor', 'moreColor'),
      slides: list(slider.sliderList, slide => ({ ...readEntry(slide), ...texts(slide, 'url', 'imgUrl') })),
    })),
    carList: list(flat.carList, record),
    news: section(flat.news, readNews),
    recommend: section(flat.recommend, recommend => ({
      ...texts(recommend, 'titleBg', 'backgroundColor', 'nameColor', 'signColor'),
      riders: list(recommend.recommendList, rider => texts(rider, 'autherId', 'describe')),
    })),
    photos: section(flat.photos, photos => ({
      titleBg: text(photos.titleBg),
      button: readColours(photos.moreColor, photos.background),
      pictures: list(photos.photoList, photo => text(record(photo).imgUrl)).filter(Boolean),
    })),
    imgInfo: list(flat.imgInfo, picture => texts(picture, 'imgCover', 'url')).filter(({ imgCover }) => imgCover),
    signUp: readSignUp(flat),
    openAppButton: readColours(flat.btnColor, flat.downBtnBgColor),
    releaseButton: readColours(flat.rebtnColor, flat.releaseBtnBgColor),
  }
}

export type SubjectPageConfig = ReturnType<typeof formatConfig>
/**
 * Takes the undefined of a missing section out of the type, so code using it must have checked
 * that the section is there.
 */
export type SubjectSection<Name extends keyof SubjectPageConfig> = NonNullable<SubjectPageConfig[Name]>
