import { Alert } from 'react-native';

/** Told to who would go on without an answer. */
export interface Hint {
  title: string;
  message: string;
}

export const showHint = ({ title, message }: Hint) => Alert.alert(title, message, [{ text: '好的' }]);

/** For a step that also takes "I don't know". */
export const unsure = (what: string): Hint => ({
  title: '不清楚自己的兴趣吗？',
  message: `请选择“不清楚我对哪些${what}感兴趣”， 再点击“完成”继续测评哦~~`,
});
