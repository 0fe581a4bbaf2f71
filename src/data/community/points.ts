import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { gql } from '#/core/documents';
import { IsTabShown } from '#/core/IsTabShown';
import { Querier } from '#/core/Querier';
import { orEmpty, RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { storageUrl } from '#/core/siteAddresses';
import { storedJSON } from '#/core/stored';
import { useAppState } from '#/core/useAppState';

/** Where a gift goes, and to whom. */
export type Receiver = Record<'name' | 'phone' | 'weixin' | 'address' | 'description', string>;

/** What the user gave for the last gift. It goes with the account. */
export const lastReceiver = storedJSON<Partial<Receiver>>('qvstore_exchange_info');

/** What the service knows of a user's points. */
class PointsInfo extends RecordModel {
  get points() {
    return this.number('points');
  }
  get earned() {
    return this.number('total_get_points');
  }
  get spent() {
    return this.number('consume_points');
  }
  get instituteSlug() {
    return this.text('institute.slug');
  }
  /** In Chinese, as the whole store. */
  get instituteName() {
    return this.text('institute.wikipedia.localized_name.cn');
  }
  get instituteCoverUrl() {
    return storageUrl(this.text('institute.cover_url'));
  }
}

/** Of somebody whom the service doesn't know: no points. */
export const getPoints = query(
  'excitation.get_user_info',
  orEmpty(PointsInfo),
  gql<{ user_id: string }>`
    query get_user_info($user_id: String) {
      excitation {
        get_user_info(user_id: $user_id) {
          points consume_points total_get_points
          institute { slug cover_url wikipedia { localized_name { cn } } }
        }
      }
    }
  `,
);

/** The user's points, as the store and the personal tab show them. Another account starts without any. */
export class Qvstore {
  readonly user = new Querier(getPoints);
}

/** Asks for them again each time that the page is shown. Who isn't logged in has none. */
export function usePoints() {
  const { qvStore, uuid, isTrial } = useAppState();
  const isShown = useContext(IsTabShown);
  useFocusEffect(
    useCallback(() => {
      if (!isTrial && isShown) qvStore.user.reload({ user_id: uuid });
    }, [qvStore, uuid, isTrial, isShown]),
  );
  return qvStore.user;
}
