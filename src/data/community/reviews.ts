import { Alert } from 'react-native';
import { changeEach } from '#/core/changeEach';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { change } from '#/core/requests';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { tellFailure } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import type { Thread } from './Thread';

/** A review's picture in the sizes of the storage. */
export function qaImage(path = '') {
  const stored = path.indexOf('qa');
  const sized = (size: number) => (stored < 0 ? path : `${settings.cdn}storage/${size}x${size}/${path.slice(stored)}`);
  return { small: sized(218), medium: sized(418), original: path };
}

const deleteReview = change(
  'dianping.edit',
  gql<{ id: string }>`
    mutation deleteDp($id: String!) { dianping { edit(id: $id, delete: true) { status error_msg } } }
  `,
);

/** Asks first. */
export function deleteDianping(id: string, onDeleted?: (id: string) => void) {
  async function remove() {
    try {
      await deleteReview({ id });
      onDeleted?.(id);
      NativeGateway.toast('已删除');
    } catch (error) {
      tellFailure(error);
    }
  }
  Alert.alert('删除', '确认删除该条评论吗？', [
    { text: I18n.t.cancel, style: 'cancel' },
    { text: I18n.t.confirm, onPress: remove },
  ]);
}

export const batchDeleteDianping = changeEach<{ id: string }>('dianping', 'dianping', 'edit', ['id'], 'delete: true');

/** Opens the form with what the review says; `onOk` runs once the change is saved. */
export const editReview = ({ id, content, dianping }: Thread, onOk: () => void) =>
  NavigationService.navigate({
    routeName: 'dianping_write',
    params: {
      type: 'edit',
      id,
      institute_slug: dianping.institute_slug,
      institute_name: dianping.institute.name,
      all_rating: dianping.rating_v2.overall_rating,
      teaching_rating: dianping.rating_v2.first_class_rating,
      activity_rating: dianping.rating_v2.second_class_rating,
      life_rating: dianping.rating_v2.campus_life_rating,
      comment: content.full_excerpt,
      images: content.image_list,
      onOk,
    },
  });
