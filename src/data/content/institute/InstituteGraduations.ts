/*
 * Models the yearly statistics of graduates as a tree of small records. InstituteGraduations is
 * the root; below it, `overall` holds head counts by degree, and each way taken after the degree
 * has a Category with ratios by degree. The more detailed degrees lead on to origins and
 * destinations, which are lists of shares. Some shares carry the full record of what they stand
 * for, down to an Institute, whose module imports this one in turn; classes are therefore passed
 * in functions that run only on access.
 */
import { RecordModel } from '#/core/records';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from './Institute';

// Ratios are fractions of the graduates; 0 where nothing is known.

class Share extends RecordModel {
  /** A name of the statistic's own, shown instead of the one of what it stands for. */
  get custom() {
    return this.text('custom');
  }
  get ratio() {
    return this.number('ratio');
  }
}

/**
 * Besides the ratio it has a head count, and `data` gives the whole field of study, from which a
 * name can be taken when `custom` is empty.
 */
class FieldShare extends Share {
  get key() {
    return this.text('key');
  }
  get total() {
    return this.number('total');
  }
  get data() {
    return this.part('data', () => FieldOfStudy);
  }
}

/** Of an institute or a company. */
class InstituteShare extends Share {
  get slug() {
    return this.text('slug');
  }
  /** How many graduates. */
  get count() {
    // The record calls this 'number', but a getter of that name would hide the inherited method
    // that reads figures, so it is exposed as `count`.
    return this.number('number');
  }
  get data() {
    return this.part('data', () => Institute);
  }
}

/**
 * Has no record of the country, so without a custom name a caller has to find one by the key.
 */
class CountryShare extends Share {
  get key() {
    return this.text('key');
  }
}

class IndustryShare extends Share {
  get key() {
    return this.text('key');
  }
  get data() {
    return this.part('data', () => Industry);
  }
}

/**
 * Exported, unlike most classes here, which are reached only through the getters of their parents.
 */
export class Industry extends RecordModel {
  get key() {
    return this.text('key');
  }
  get category() {
    return this.text('category');
  }
  get name() {
    return this.localized('name');
  }
}

/**
 * Where the graduates of a degree came from, by field of study.
 */
class Origins extends RecordModel {
  get field_of_studies() {
    return this.many('field_of_studies', () => FieldShare);
  }
}

class Destinations extends RecordModel {
  get companies() {
    return this.many('companies', () => InstituteShare);
  }
  get countries() {
    return this.many('countries', () => CountryShare);
  }
  get districts() {
    // Plain shares without a key or a record, so `custom` is the only name that a district has.
    return this.many('districts', () => Share);
  }
  get industries() {
    return this.many('industries', () => IndustryShare);
  }
  get institutes() {
    return this.many('institutes', () => InstituteShare);
  }
}

class DegreeRatio extends RecordModel {
  get ratio() {
    return this.number('ratio');
  }
}

/**
 * Adds origins and destinations to the bare ratio. Both can be read even when the record lacks
 * them.
 */
class DegreeDetail extends DegreeRatio {
  get from() {
    return this.part('from', () => Origins);
  }
  get to() {
    return this.part('to', () => Destinations);
  }
}

/** Those who took one way after their degree. */
class Category extends RecordModel {
  get all_degrees() {
    return this.part('all_degrees', () => DegreeDetail);
  }
  get undergraduate() {
    return this.part('undergraduate', () => DegreeDetail);
  }
  get master() {
    // Typed with the ratio alone, as are the two below; `from` and `to` exist just for all degrees
    // and undergraduates.
    return this.part('master', () => DegreeRatio);
  }
  get phd() {
    return this.part('phd', () => DegreeRatio);
  }
  get postgraduate() {
    return this.part('postgraduate', () => DegreeRatio);
  }
}

class Total extends RecordModel {
  get total() {
    return this.number('total');
  }
}

/**
 * Head counts, not ratios, so these can't be compared directly with the figures in a Category.
 */
class Overall extends RecordModel {
  get all_degrees() {
    return this.part('all_degrees', () => Total);
  }
  get undergraduate() {
    return this.part('undergraduate', () => Total);
  }
  get master() {
    return this.part('master', () => Total);
  }
  get phd() {
    return this.part('phd', () => Total);
  }
  get postgraduate() {
    return this.part('postgraduate', () => Total);
  }
}

/** What became of an institute's graduates of one year. */
export class InstituteGraduations extends RecordModel {
  /**
   * Institute.graduation picks its entry by the latest year.
   */
  get year() {
    return this.number('year');
  }
  get overall() {
    return this.part('overall', () => Overall);
  }
  get domestic_postgraduate() {
    return this.part('domestic_postgraduate', () => Category);
  }
  /**
   * A branch of its own in the record; nothing here adds it to domestic_postgraduate or subtracts
   * it from there.
   */
  get domestic_postgraduate_recommended() {
    return this.part('domestic_postgraduate_recommended', () => Category);
  }
  get employment() {
    return this.part('employment', () => Category);
  }
  get entrepreneurship() {
    return this.part('entrepreneurship', () => Category);
  }
  get settled() {
    return this.part('settled', () => Category);
  }
  get study_abroad() {
    return this.part('study_abroad', () => Category);
  }
}
