import { makeAutoObservable } from 'mobx';
import { ActionSheetIOS, Keyboard } from 'react-native';
import { isIOS } from '#/core/platform';
import { I18n } from '#/i18n/I18n';

interface SheetRequest {
  /** The last one cancels. */
  options: string[];
  cancelButtonIndex: number;
  /** iOS alone draws it in red and shows a title. */
  destructiveButtonIndex?: number;
  title?: string;
}

/** The app's one sheet of actions: the system's own on iOS, `ActionSheetAndroid` on Android. */
class ActionSheetStore {
  isShowActionSheet = false;
  actionSheetOptions: string[] = [];
  actionSheetActions: (index: number) => void = () => {};

  constructor() {
    makeAutoObservable(this, { actionSheetActions: false }, { autoBind: true });
  }

  /** iOS calls back for the cancel button too; Android only for the other options. */
  showActionSheetWithOptions(request: SheetRequest, callback: (index: number) => void) {
    if (isIOS) {
      Keyboard.dismiss();
      ActionSheetIOS.showActionSheetWithOptions(request, callback);
      return;
    }
    this.actionSheetOptions = request.options;
    this.actionSheetActions = callback;
    this.isShowActionSheet = true;
  }

  /** Offers actions by their texts, with a cancel button after them. */
  choose(actions: { text: string; run: () => void; destructive?: boolean }[], title?: string) {
    const destructive = actions.findIndex(action => action.destructive);
    this.showActionSheetWithOptions(
      {
        title,
        options: [...actions.map(({ text }) => text), I18n.t.cancel],
        cancelButtonIndex: actions.length,
        destructiveButtonIndex: destructive < 0 ? undefined : destructive,
      },
      index => actions[index]?.run(),
    );
  }

  hide() {
    this.isShowActionSheet = false;
  }
}

export const ActionSheet = new ActionSheetStore();
