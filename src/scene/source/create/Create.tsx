import { createRef } from 'react';
import { BillReview } from '../../../api/BillReview';
import type { SourceOrderForm } from '../../../api/bill/SourceOrderServiceProxy';
import type { ServerValidationError } from '../../../api/Refusal';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { DividerLine } from '../../../components/DividerLine';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { labelWidthOf } from '../../../components/forms/CommonRow/labelWidthOf';
import { FilePickerRow } from '../../../components/forms/FilePickerRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { TestIds } from '../../../components/TestIds';
import type { AssignMode, GoodsUnitTypeEnum } from '../../../enums/SharedEnums';
import type { Once } from '../../../model/actions/DealData';
import type { Seen } from '../../../model/actions/Seen';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { GetUserAppLimitStore } from '../../../store/account/GetUserAppLimitStore';
import { ChoosecarrierStore } from '../../../store/source/ChoosecarrierStore';
import { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import { publishRefusal } from '../../../store/source/publishRefusal';
import { isReadyToSave, saveSource } from '../../../store/source/saveSource';
import { sourceOrderInput } from '../../../store/source/sourceOrderInput';
import { newestSource } from '../../../store/source/sourcesOf';
import { CompleteSide } from './CompleteSide';
import { draftChanges } from './draftChanges';
import { sourceFormRows } from './SourceFormRows';

interface Props {
  /** The source to copy ("new") or the draft to edit ("update"). */
  source?: SourceOrderForm;
  status?: 'new' | 'update';
}

export class Create extends BaseScreen<Props> {
  private form = new CreateSourceStore(this.props.source, this.props.status);
  private rows = createRef<CommonRow>();

  fetchData() {
    // Must start first: otherwise it would replace a message of `form.open`.
    const endLoading = Toast.loading('加载中···');
    this.form.open().then(endLoading);
  }

  clearData() {
    this.form.leave();
  }

  /** Checks the form, and the user's rights to save the source and to publish it in this way. */
  private async mayStore(mode?: string) {
    if (!(await GetUserAppLimitStore.learn())) return false;
    const text =
      this.form.draftId && !GetUserAppLimitStore.SourceOrderLimitEdit
        ? '你没有权限编辑货源'
        : publishRefusal(mode as AssignMode);
    if (text) this.showInfo(text);
    return !text && isReadyToSave(this.form);
  }

  /**
   * A colleague may edit the same draft. His changes are put into the form, and nothing is sent until the user has
   * seen them.
   */
  private seen = (): Seen<ServerValidationError[]> | undefined => {
    const { form } = this;
    const { source, draftId } = form;
    if (!source || source.id !== draftId) return;
    let now = source;
    return {
      record: [],
      async read() {
        now = await BillReview.getSourceOrderService().getDetailForAgainCreate(source.id);
        return draftChanges(source, now, form);
      },
      follow: changes => {
        form.follow(now);
        // A row loses its mark when its text changes, so the new texts must be drawn first.
        this.forceUpdate(() => {
          const others = this.rows.current?.takeErrors(changes) ?? [];
          Toast.info(others.length ? '附件合同刚被他人修改，请核对' : '该货源刚被他人修改，请核对后再保存');
        });
        return undefined;
      },
    };
  };

  private once = (): Once => ({ name: `创建${this.form.goods?.name}货源`, newest: newestSource });

  /** Opens the scene for this way of publishing. It replaces the form. */
  private publish = (id: string) => {
    const input = sourceOrderInput(this.form);
    const { orderDetails: goods, projectId, agreementStatus, shipperId, shipperName } = input;
    switch (input.assignMode) {
      case 'delegate':
      case 'scramble':
      case 'bidding':
        return Router.replace('PublicSource', { orderId: id });
      case 'driver':
        return Router.replace('ShiperDispatch', { orderId: id });
      case 'assign':
        ChoosecarrierStore.setSourceInfo({
          id,
          unitType: goods.unitType as GoodsUnitTypeEnum,
          unitType_Text: goods.unitName,
          planQty: Number(goods.planQty),
          dispatchQty: 0,
          projectId,
          agreementStatus,
          shipperId,
          shipperName,
        });
        return Router.replace('CarrierUnitList');
      default:
        return Router.pop();
    }
  };

  renderView() {
    const { form } = this;
    const rows = sourceFormRows(form);
    const button = {
      form: this.rows,
      subject: form.subject,
      input: () => sourceOrderInput(form),
      defaults: form.defaults,
      seen: this.seen,
      once: form.draftId ? undefined : this.once,
    };
    return (
      <>
        <NavigationBar title="发布货源" />
        <FormScroll testID={TestIds.TestSource.createSourcePage}>
          <CommonRow ref={this.rows} values={form} array={rows} />
          <DividerLine thickness={8} />
          <FilePickerRow
            label="附件合同"
            labelWidth={labelWidthOf(rows)}
            file={form.file}
            callBack={form.setFileId}
          />
        </FormScroll>
        <BottomBar>
          <ActionButton
            {...button}
            text="保存"
            isCanRequest={() => this.mayStore()}
            action={() => saveSource(form, Router.pop)}
          />
          <ActionButton
            {...button}
            type="main"
            text="保存并发布"
            testID={TestIds.TestSource.publishSource}
            isCanRequest={() => this.mayStore(form.mode?.value)}
            action={() => saveSource(form, this.publish)}
          />
        </BottomBar>
        <CompleteSide side={form.delivery} />
        <CompleteSide side={form.receiving} />
      </>
    );
  }
}
