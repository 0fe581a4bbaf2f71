/*
 * Ties four scenes to the assessment kinds that go with them and gives the shape of a pressable
 * entry with an icon. The table is partial, so a lookup with another scene gives `undefined`. Both
 * abroad scenes ask for the list type `liuxue` and differ only in what they leave out.
 */
import { Clipboard, StyleSheet, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { gql } from '#/core/documents';
import { NavigationService } from '#/core/navigation';
import { ApiClient, change } from '#/core/requests';
import { NativeGateway } from '#/core/shell';
import type { Scene } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { withAccount } from '#/core/withAccount';
import { withAppState } from '#/core/withAppState';
import { I18n } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';
import { Row } from '#/widgets/lists/Row';

/** The assessments that suit the user's plan. */
const assessments: Partial<Record<Scene, { cepingListType: string[]; excludeCeping?: string[] }>> = {
  college_entrance_examination: { cepingListType: ['gaokao'] },
  undergraduate_abroad: { cepingListType: ['liuxue'], excludeCeping: ['liuxue_phd', 'liuxue_master'] },
  graduate_abroad: { cepingListType: ['liuxue'], excludeCeping: ['liuxue_ug'] },
  career: { cepingListType: ['zhiye'] },
};

interface Action {
  icon: PictureName;
  title: string;
  /**
   * Optional: an entry that has nothing to count leaves it `undefined`, which is not the same as
   * 0.
   */
  count?: number;
  onPress: () => void;
}
