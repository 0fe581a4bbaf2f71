import { Alert } from 'react-native';
import { changeEach } from '#/core/changeEach';
import { gql } from '#/core/documents';
import { change } from '#/core/requests';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { tellFailure } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';

/** A review's picture in the sizes of the storage. */
export function qaImage(path = '') {
  const stored = path.indexOf('qa');
  const sized = (size: number) => (stored < 0 ? path : `${settings.cdn}storage/${size}x${size}/${path.slice(stored)}`);
  return { small: sized(218), medium: sized(418), original: path };
}

const deleteReview = change(
  'dianping.edit',
  gql<{
    id: string;
  }>`mutation deleteDp($id: String!) { dianping { edit(id: $id, delete: true) { status error_msg } } }`,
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
