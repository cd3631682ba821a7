import { NavigationBar } from '../../../components/frame/NavigationBar';
import { SwipeTabs } from '../../../components/lists/SwipeTabs';
import { Router } from '../../../platform/Router';
import { CarrierEvaluateResult } from './CarrierEvaluateResult';
import { DriverEvaluateResult } from './DriverEvaluateResult';
import type { EvaluationContext } from './Evaluate';

const tabs = [
  { key: 'CarrierEvaluateResult', title: '我进行的评价' },
  { key: 'DriverEvaluateResult', title: '来自对方的评价' },
];

/** The ratings for a waybill: by the user, and by the driver. */
export const EvaluateTab = (context: EvaluationContext) => (
  <>
    <NavigationBar
      title="评价详情"
      isShowTitleLine={false}
      rightTitle="计分规则"
      onRight={() => Router.push('ComAgreement', { TypeId: 'scoringRules' })}
    />
    <SwipeTabs
      tabs={tabs}
      renderPage={tab =>
        tab === 0 ? <CarrierEvaluateResult {...context} /> : <DriverEvaluateResult {...context} />
      }
    />
  </>
);
