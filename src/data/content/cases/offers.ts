import { gql } from '#/core/documents';
import { post, query, withAllVariables } from '#/core/requests';
import { addOnce } from '#/data/community/addOnce';
import { I18n } from '#/i18n/I18n';
import { Offer } from './Offer';

/** What cards show. */
export const offerCard = gql`
  fragment offer on Offer {
    decision decision_date created source degree note id application_key institute_slug program_key program term
    institute_data {
      slug
      user_state { tag_key }
      wikipedia { localized_description { cn en } localized_name { cn en } }
    }
    program_data { basic { name year term degree } user_state { application_uuid } }
  }
`;

type OfferSearch = {
  decisions?: string[] | null;
  q?: string | null;
  size?: number;
  offset?: number;
  institute_ids?: string[] | null;
  institute_slugs?: string[] | null;
  field_of_study_keys?: string[] | null;
};

const variables = gql`
  $decisions: [String], $q: String, $size: Int, $offset: Int, $institute_ids: [String], $institute_slugs: [String],
  $field_of_study_keys: [String]
`;
const values = gql`
  decisions: $decisions, q: $q, size: $size, offset: $offset, institute_ids: $institute_ids,
  institute_slugs: $institute_slugs, field_of_study_keys: $field_of_study_keys
`;

export const searchOffers = withAllVariables(
  query(
    'offer.search.items',
    [Offer],
    gql<OfferSearch>`
      query search(${variables}) { offer { search(${values}) { items { ...offer } } } }
      ${offerCard}
    `,
  ),
);

/** Those that have to do with the tags that the user follows. */
export const getRelatedOffers = withAllVariables(
  query(
    'offer.related_offers.items',
    [Offer],
    gql<OfferSearch>`
      query search(${variables}) { offer { related_offers(${values}) { items { ...offer } } } }
      ${offerCard}
    `,
  ),
);

export const getMyOffer = query(
  'offer.my_offers.items',
  [Offer],
  gql`query getMyOffers { offer { my_offers { items { ...offer } } } } ${offerCard}`,
);

/** An offer of an application is named by its `application_uuid`, another one by its `offer_id`, a new one by neither. */
export type OfferForm = {
  application_uuid?: string;
  offer_id?: string;
  decision?: string;
  /** A day such as "2026-05-01". */
  decision_date?: string;
  note?: string;
  institute?: string;
  program?: string;
  term?: string;
  degree?: string;
};

const submit = post<OfferForm>('/api/offers/submit/');

/** Fields without a value are not sent, so they stay as they are; an empty note takes it away. */
async function send(form: OfferForm) {
  const filled = Object.entries(form).filter(([field, value]) => value || (field === 'note' && value === ''));
  const answer = await submit(Object.fromEntries(filled));
  if (Object.keys(answer).length === 0) throw new Error('No answer to an offer');
}

/** Adds or changes an offer. */
export async function updateOffer(form: OfferForm) {
  if (form.offer_id || form.application_uuid) return send(form);
  async function search() {
    const own = await getMyOffer();
    return own.filter(({ programName }) => programName === form.program).map(({ offerID }) => ({ id: offerID }));
  }
  await addOnce(form, send, search, I18n.t.offer_my_offer);
}
