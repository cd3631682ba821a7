import { BillReview } from '../../api/BillReview';
import { EvaluationForm } from './EvaluationForm';

test('each item has its own score, and if all items are bad, the rating is a complaint', async () => {
  const evaluation = BillReview.getEvaluateService();
  const named = (id: string) => ({ evaluateConfig: { id, name: '服务态度' } });
  jest.spyOn(evaluation, 'evaluateConfigOuput').mockResolvedValue([named('1'), named('2')]);
  const sent = jest.spyOn(evaluation, 'addEvaluateInfo').mockResolvedValue(true);
  const form = await EvaluationForm.load();
  for (const [item, evaluateStatus, scores] of [
    [0, 'evaluate', [1, 3]],
    [1, 'complaint', [1, 1]],
  ] as const) {
    form.rate(item, 1);
    await form.submit('w1', () => {}).requestPromise();
    expect(sent).toHaveBeenLastCalledWith(
      expect.objectContaining({
        evaluateStatus,
        scores: scores.map((score, index) => ({ evaluateConfigId: String(index + 1), score })),
      }),
    );
  }
});
