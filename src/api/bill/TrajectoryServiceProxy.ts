/*
 * Posts trajectory status reports through `this.unanswered`, with a body of unchecked type.
 */
import { ServiceProxyBase } from '../ServiceProxyBase';

export class TrajectoryServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/Trajectory';

  reportTrajectoryStatus = this.unanswered.post<unknown>('ReportTrajectoryStatus');
}
