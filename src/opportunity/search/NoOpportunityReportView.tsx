import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { generalFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';

interface Props {
  /** What the service should know of the list that was empty. */
  reportInfo?: string;
  disable?: boolean;
  /** Once the report has arrived. */
  onPressReport?: () => void;
}

/** Where there are no opportunities, the user can ask for some. */
export function NoOpportunityReportView({ reportInfo, disable, onPressReport }: Props) {
  const report = useAction(async () => {
    await generalFeedback(reportInfo);
    NativeGateway.toast('感谢提交意见');
    onPressReport?.();
  });
  return (
    <View style={styles.page}>
      <Image source={picture('tip_empty')} style={styles.picture} />
      <Text style={styles.message}>{I18n.t.no_opportunity_around}</Text>
      <TextButton
        role="link"
        title={I18n.t.ask_for_more_opportunities}
        color="#2b8aec"
        disabled={disable || report.busy}
        onPress={report.run}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingVertical: 80, paddingHorizontal: 20, backgroundColor: '#fff' },
  picture: { width: 138, height: 138 },
  // With the room above the link's letters it stands 30 points from both.
  message: {
    marginTop: 30,
    marginBottom: 16,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: Colors.text_lv1,
  },
});
