import { BillReview } from '../../api/BillReview';
import type { DealData } from '../../model/actions/DealData';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Events } from '../../platform/Events';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import type { CreateSourceStore } from './CreateSourceStore';
import { sourceOrderInput } from './sourceOrderInput';

type Check = [isWrong: unknown, text: string, field: string];

/** The required choices, in the order of the form. */
function checksOf(form: CreateSourceStore): Check[] {
  const { goods, unit, delivery, receiving, target } = form;
  const needsAddress = AuthFieldSettingStore.AreaName.isRequired;
  return [
    [!goods?.id, '请选择货品', 'orderDetails.goodsName'],
    [!unit?.unitCompany, '请选择货品单位', 'orderDetails.unitType'],
    [!delivery.unit?.id, '请选择提货单位', 'orderDelivery.name'],
    [!form.isTaxFree && !form.tax, '请选择是否含服务费', 'taxValueMode'],
    [!delivery.person?.name, '请选择提货单位联系人', 'orderDelivery.contacts'],
    [needsAddress && !delivery.address?.id, '请选择提货单位地址', 'orderDelivery.contactAddressId'],
    [!receiving.unit?.id, '请选择收货单位', 'orderReceiving.name'],
    [!receiving.person?.name, '请选择收货单位联系人', 'orderReceiving.contacts'],
    [needsAddress && !receiving.address?.id, '请选择收货单位地址', 'orderReceiving.contactAddressId'],
    [!target?.name || !target.value, '请选择发布对象', 'sourceOrderTrend'],
    [form.isOverdue(), '提货时间不能小于当前时间', 'orderRequire.deliveryTime'],
    [form.contract && !form.agreeMent, '请同意货物委托合同', 'agreementStatus'],
  ];
}

/** The service fee can only be included if the platform has set a rate for the shipper. */
async function hasRate(form: CreateSourceStore) {
  if (form.isTaxFree || form.tax !== '含服务费') return true;
  const rate = await form.taxRate.get();
  return rate !== null && rate >= 0;
}

/** Shows the error as a toast and also marks its row. The form scrolls there, as it is long. */
function refuse(ErrorMessage: string, field = ''): never {
  Toast.fail(ErrorMessage);
  throw [{ MemberNames: [field], ErrorMessage }];
}

/** If the address book lacks required data, asks the user for it, one field at each press. */
function isComplete({ delivery, receiving }: CreateSourceStore) {
  if (LogisticsSettingStore.isShowIdCardNo && !receiving.unit?.idCardNo) {
    receiving.demand('idCardNo');
    return false;
  }
  const unnamed = [delivery, receiving].find(({ isUnnamed }) => isUnnamed);
  unnamed?.demand('addressAbbreviation');
  return !unnamed;
}

/** Checks the form. If something is missing, the user is told or asked for it. */
export async function isReadyToSave(form: CreateSourceStore) {
  const [, text, field] = checksOf(form).find(([isWrong]) => isWrong) ?? [];
  if (text) refuse(text, field);
  if (!(await hasRate(form))) refuse('管理员还未为您设置服务费比例，请联系客服处理', 'taxValueMode');
  return isComplete(form);
}

/** Saves a new goods source or an edited draft. */
export function saveSource(form: CreateSourceStore, onSaved: (id: string) => void): DealData<string> {
  const input = sourceOrderInput(form);
  const service = BillReview.getSourceOrderService();
  const { draftId } = form;
  const here = Router.here();
  if (draftId) form.noteSent();
  Toast.loading('正在提交···');
  return {
    requestPromise: () =>
      draftId
        ? service.editOrder({ ...input, billId: draftId, saveHistory: true })
        : service.createOrder(input),
    dealResponse(id) {
      form.rememberUnit();
      // On another screen, such as the form of the next load, this text would seem to be about that load.
      if (here.isOnTop()) Toast.info('创建货源成功！');
      if (draftId) return Events.emit('updateList');
      if (here.isOpen()) form.editDraft(id);
      Events.emit('sourceCreated', input.assignMode);
    },
    leadOn: onSaved,
  };
}
