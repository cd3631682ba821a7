import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import type { Evaluation } from '../../../store/bills/evaluations';
import { StarRow } from './StarRow';

interface Props {
  title: string;
  evaluation: Evaluation;
}

/** A rating that was sent. */
export function GivenRating({ title, evaluation }: Props) {
  const { listEvaluateConfigOutPut, otherOpinions, listEvaluateConsignmentDetail } = evaluation;
  const judgements = (listEvaluateConsignmentDetail ?? []).map(each => each.title).filter(Boolean);
  return (
    <InfoBlock title={title}>
      {(listEvaluateConfigOutPut ?? []).map(({ name, score }, item) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two items may have one name
        <StarRow key={item} title={name} star={score} />
      ))}
      <InfoLine title="其他意见" value={otherOpinions || '暂无'} />
      <InfoLine title="运单判定" value={judgements.join(',') || '暂无'} />
    </InfoBlock>
  );
}
