/*
 * Searches, lists and takes in admission offers. Searches filter world.offers and pass each hit
 * through offer, which adds programme and institute records. A submitted form either changes the
 * offer that it names or adds one to the same array, where later searches find it.
 */
import { type Arguments, finds, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { Offer } from '../world';
import { institute } from './institutes';
import { program } from './programs';

export function offer(one: Offer, service: Service): SampleRecord {
  // The user's own offers carry 'application-' plus the offer id, and the submit handler takes
  // that apart again to find the offer. Both have to keep the same form.
  const { program_key: of } = one;
  return {
    id: one.id,
    decision: one.decision,
    decision_date: one.decision_date,
    created: `${one.decision_date}T12:00:00Z`,
    source: one.source,
    note: one.note,
    degree: one.degree ?? null,
    term: one.term ?? null,
    program: one.program ?? null,
    program_key: of?.id ?? null,
    program_data: of
      ? {
          ...program(of, service),
          user_state: { application_uuid: one.by === service.me ? `application-${one.id}` : null },
        }
      : null,
    application_key: null,
    institute_slug: one.institute?.slug ?? null,
    institute_data: one.institute && institute(one.institute, service),
  };
}

function search(args: Arguments, { world }: Service): Offer[] {
  const { q, decisions, field_of_study_keys } = args;
  /** What was written by hand names a programme, too. */
  const fieldsOf = ({ program_key, program, institute }: Offer) =>
    (program_key ?? world.programs.find(one => one.institute === institute && one.name === program))?.fields ?? [];
  // Ids and slugs are treated alike: both are compared with the institute's slug.
  const slugs = [...(args.institute_ids ?? []), ...(args.institute_slugs ?? [])];
  // A missing or empty list of choices lets everything pass. The sort runs on the filtered copy,
  // so world.offers keeps its order; dates are compared as text, newest first.
  return world.offers
    .filter(one => finds(q, [one.program, one.program_key?.name, ...Object.values(one.institute.name)]))
    .filter(one => !decisions?.length || decisions.includes(one.decision))
    .filter(one => !slugs.length || slugs.includes(one.institute.slug))
    .filter(one => !field_of_study_keys?.length || fieldsOf(one).some(({ key }) => field_of_study_keys.includes(key)))
    .sort((a, b) => b.decision_date.localeCompare(a.decision_date));
}

export const offers: Samples = {
  'offer.search': (args, service) => search(args, service).map(one => offer(one, service)),
  'offer.related_offers': (args, service) => search(args, service).map(one => offer(one, service)),
  'offer.my_offers': (_, service) =>
    service.world.offers.filter(one => one.by === service.me).map(one => offer(one, service)),
  '/api/offers/submit/': (form, service) => {
    const { offer_id, application_uuid, decision, decision_date, note, institute: name, program, term, degree } = form;
    const { me, world } = service;
    // An explicit offer_id wins; otherwise 'application-12' gives '12'. With neither, no offer is
    // meant and a new one is made.
    const id = offer_id ?? /^application-(.+)/.exec(application_uuid ?? '')?.[1];
    // Leaves out what the form did not send, so that an update does not overwrite stored values
    // with undefined. A null does get through and replaces the old value.
    const given = Object.fromEntries(
      Object.entries({ decision, decision_date, note, program, term, degree }).filter(
        ([, value]) => value !== undefined,
      ),
    );
    // The form names the institute in any language of its name. In an update, an unmatched name
    // leaves the old institute in place; only a new offer is refused for it.
    const at = world.universities.find(one => Object.values(one.name).includes(name));
    const known = world.offers.find(one => one.id === id);
    if (known) {
      Object.assign(known, given, at && { institute: at });
      return { id: known.id };
    }
    if (!at) return { error: 'NO_SUCH_INSTITUTE' };
    const made = {
      id: service.newId('offer'),
      by: me,
      institute: at,
      decision,
      decision_date,
      note,
      source: 'qv' as const,
    };
    world.offers.push({ ...made, ...given });
    return { id: made.id };
  },
};
