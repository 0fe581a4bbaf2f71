import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { generalFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { EmptyContentView } from '#/widgets/lists/emptyViews';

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
      <EmptyContentView text={I18n.t.no_opportunity_around} style={styles.message} />
      <TextButton
        role="link"
        title={I18n.t.ask_for_more_opportunities}
        color={Colors.linkBlue}
        disabled={disable || report.busy}
        onPress={report.run}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingVertical: 80, paddingHorizontal: 20, backgroundColor: '#fff' },
  message: { paddingVertical: 18 },
});
