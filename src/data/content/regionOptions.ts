/*
 * Turns compact tables of regions into the choices of filters, and holds ready-made country lists
 * for whole continents. Each table goes through one parser, which returns a function, so the
 * titles are looked up when a filter asks for them and not when the module loads. Each call makes
 * a fresh array in the order of the table. The continent lists are separate strings: a change to a
 * table doesn't reach them.
 */
import { message } from '#/i18n/I18n';

/** Makes the choices of a filter from keys with the names of their messages, in the language of the moment. */
const options = (table: string) => () =>
  table
    .trim()
    .split(/\s+/)
    .map(entry => {
      // "at:austria" gives the key "at" and the message name "austria". White space parts the
      // entries, so neither half may contain any.
      const [key = '', name = ''] = entry.split(':');
      // A name without a message leaves an empty title instead of failing; the test of the regions
      // looks for such titles.
      return { key, title: message('', name) ?? '' };
    });

/**
 * The states are keyed by their Chinese names, unlike the countries below with their two letters.
 * The line breaks are only layout, as any run of white space parts two entries.
 */
export const getUSStates = options(`
  阿拉巴马州:alabama 阿拉斯加州:alaska 阿利桑那州:arizona 阿肯色州:arkansas 加利福尼亚州:california
  科罗拉多州:colorado 康涅狄格州:connecticut 特拉华州:delaware 佛罗里达州:florida 乔治亚州:georgia 夏威夷州:hawaii
  爱达荷州:idaho 伊利诺斯州:illinois 印第安纳州:indiana 爱荷华州:iowa 堪萨斯州:kansas 肯塔基州:kentucky
  路易斯安那州:louisiana 缅因州:maine 马里兰州:maryland 马萨诸塞州:massachusetts 密歇根州:michigan
  明尼苏达州:minnesota 密西西比州:mississippi 密苏里州:missouri 蒙大拿州:montana 内布拉斯加州:nebraska 内华达州:nevada
  新罕布什尔州:new_hampshire 新泽西州:new_jersey 新墨西哥州:new_mexico 纽约州:new_york 北卡罗来纳州:north_carolina
  北达科他州:north_dakota 俄亥俄州:ohio 俄克拉荷马州:oklahoma 俄勒冈州:oregon 宾夕法尼亚州:pennsylvania
  罗得岛州:rhode_island 南卡罗来纳州:south_carolina 南达科他州:south_dakota 田纳西州:tennessee 得克萨斯州:texas
  犹他州:utah 佛蒙特州:vermont 弗吉尼亚州:virginia 华盛顿州:washington 西弗吉尼亚州:west_virginia 威斯康辛州:wisconsin
  怀俄明州:wyoming
`);

/**
 * The order here is the order of the choices, and it isn't alphabetical.
 */
export const getEUAreas = options(`
  at:austria be:belgium cy:cyprus cz:czech_republic dk:denmark ee:estonia fi:finland fr:france de:germany hu:hungary
  is:iceland ie:ireland il:israel it:italy nl:netherlands no:norway pl:poland pt:portugal ru:russia es:spain se:sweden
  ch:switzerland by:belarus lt:lithuania si:slovenia sk:slovakia bg:bulgaria lv:latvia hr:croatia ro:romania rs:serbia
  al:albania mk:macedonia ba:bosnia me:montenegro md:moldova gr:greece li:liechtenstein lu:luxembourg mc:monaco
  mt:malta sm:san_marino
`);

/**
 * Georgia the country has a message name of its own, because "georgia" already names the state in
 * the table of the US.
 */
export const getASAreas = options(`
  hk:hongkong in:india id:Indonesia jp:japan kz:kazakhstan mm:myanmar lk:srilanka lb:lebanon my:malaysia mn:mongolia
  ph:philippines sa:saudi_arabia sg:singapore kr:korea tw:taiwan th:thailand tr:turkey ae:united_arab_emirates
  qa:qatar ir:iran om:oman bh:bahrain jo:jordan iq:iraq az:azerbaijan kw:kuwait pk:pakistan bd:bangladesh vn:vietnam
  kh:cambodia la:laos bn:brunei tl:east af:afghanistan np:nepal mv:maldives bt:bhutan ye:yemen sy:syria ps:palestine
  uz:uzbekistan tm:turkmenistan kg:kyrgyzstan tj:tajikistan am:armenia ge:georgia_country kp:republic_korea mo:macao
  tg:togo
`);

export const getOAAreas = options(`
  au:australia nz:new_zealand fj:fiji pf:french_polynesia
`);

export const getNAAreas = options(`
  mx:mexico pr:puerto_rico bb:barbados cr:costa_rica cu:cuba gd:grenada jm:jamaica tt:trinidad_tobago gt:guatemala
`);

/**
 * A key may stand in only one of the tables: the test puts all of them together and counts the
 * distinct ones.
 */
export const getSAAreas = options(`
  ar:argentina br:brazil cl:chile co:colombia ec:ecuador gy:guyana pe:peru uy:uruguay ve:venezuela
`);

/**
 * An entry added to this or another table also changes the sum that the test expects.
 */
export const getAFAreas = options(`
  eg:egypt za:south_africa ao:angola bi:burundi bj:benin bw:botswana cg:rpublic_congo ci:ivoire cm:cameroon
  cv:cabo_verde dz:algeria et:ethiopia gh:ghana gq:equatorial_guinea ke:kenya lr:liberia ma:morocco mg:madagascar
  mu:mauritius mz:mozambique na:namibia ng:nigeria rw:rwanda sd:sudan sl:sierra_leone sn:senegal tz:tanzania ug:uganda
  zm:zambia zw:zimbabwe cd:republic_congo
`);

/** What stands for all countries of a part of the world: the service knows each list by heart. */
export const wholeAreas = {
  europe: 'at,be,cy,cz,dk,ee,fi,fr,de,hu,is,ie,il,it,nl,no,pl,pt,ru,es,se,ch,by,lt,si,sk,gr,li,lu,mc,mt,sn',
  asia: 'hk,in,id,jp,kz,mm,lk,lb,my,mn,ph,sa,sg,kr,tw,th,tr,ae,ir,om,bh,jo,iq,az,ku,pk,bd,vn,kh,la,bn,tl,af,np,mv,bt,ye,sy,bl,uz,tm,kg,tj,am,ge,kp,mo,tg',
  oceania: 'au,nz,fj,pf',
  northAmerica: 'mx,pr,bb,cr,cu,gd,jm,tt,gt',
  southAmerica: 'ar,br,cl,co,ec,gy,ge,uy,ve',
  africa: 'eg,za,ao,bi,bj,bw,cg,ci,cm,cv,dz,et,gh,gq,ke,lr,ma,mu,mz,na,ng,rw,sd,sl,sn,tz,ug,zm,zw,cd',
};
