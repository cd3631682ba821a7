import { observable, runInAction } from 'mobx';
import type { Refusal, ServerValidationError } from '../../api/Refusal';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { AuditState, CarBzOrIdCardAuditEunm as Certificate } from '../../enums/AuthEnums';
import type { DealData } from '../../model/actions/DealData';
import { FormPictures, type KeptFields } from '../../model/pictures/FormPictures';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { isSaved, mergeChanges, type OpenForm, seenChanges, shownIn } from '../auth/changesByOthers';
import { nameFiles } from '../auth/nameFiles';
import type { FleetKind, FormParams } from './FleetKind';

export interface MemberPaper<Values> extends AskedPicture<Values> {
  /** Only needed for an IC card, or only for a paper certificate. */
  only?: 'card' | 'paper';
}

export interface MemberDetail {
  id: string;
  isBelongLogin: boolean;
  auditState: AuditState;
  auditState_Text: string;
}

/** The form of a car or a driver. It creates, corrects or shows a member of the fleet. */
export abstract class MemberForm<Values extends { timestamp: string }, Member extends MemberDetail>
  implements OpenForm<Values>
{
  /** The record on the server when it was last read. Undefined for a new member. */
  record?: Member;
  /** For a new member, they are empty. */
  saved: Values;
  sent?: Values;
  readonly values: Values;
  readonly pictures: FormPictures<Values>;
  protected isLeft = false;

  constructor(
    private readonly kind: Omit<FleetKind<{ id: string }, Member>, 'idOf'>,
    private readonly valuesOf: (member?: Member) => Values,
    private readonly params: FormParams<Member>,
    kept: KeptFields<Values>,
  ) {
    this.record = params.data;
    this.saved = valuesOf(params.data);
    this.values = observable({ ...this.saved });
    this.pictures = new FormPictures(this.values, (...document) => this.read(...document), kept);
    if (params.data) this.pictures.keep(params.data);
  }

  /** The field with the kind of certificate: IC card or paper. */
  protected abstract readonly certificate: keyof Values;
  abstract readonly papers: readonly MemberPaper<Values>[];
  /** The platform's rules for the typed fields. */
  protected abstract readonly rules: Partial<{ [Field in keyof Values]: AuthFieldName }>;
  /** Fields that a document may have filled in without a visible row. If the server refuses one, it is cleared. */
  protected abstract readonly dispensable: readonly (keyof Values)[];
  /** If the server requires one of these fields for this member, it stays optional for the next ones. */
  protected abstract readonly askedOnce: readonly (keyof Values)[];

  /** Whether the user can choose between IC card and paper certificate. */
  abstract get isOpenCardZAuth(): boolean;
  abstract get rows(): RowConfig<Values>[];
  protected abstract read(...document: ReadDocument): Partial<Values> | undefined;
  /** Checks that the rows cannot do. If something is wrong, the user is told. */
  protected abstract checkParam(): boolean;
  protected abstract send(): Promise<unknown>;
  /** The field with the plate or phone number. A new member can be found by it. */
  protected abstract readonly identity: keyof Values;
  /** Loads the options of the wheels. */
  abstract loadChoices(): void;

  /** Called when the user presses a wheel without options. */
  readonly askAgain = () => {
    Toast.fail('暂无数据');
    this.loadChoices();
  };

  /** Whether a picture is optional, although the platform's rules require it. */
  protected isOptional(_picture: string) {
    return false;
  }

  get subject() {
    // Must not change during a press: a new member whose answer was lost gets its `record` in the middle of one.
    const { data } = this.params;
    return data && `fleet/${data.id}`;
  }

  /** The driver or car has an IC card, not a paper certificate. */
  get isCardZ() {
    return this.values[this.certificate] === Certificate.IdCardAudit;
  }

  get isDetails() {
    return !!this.params.isDetails;
  }

  private get demandedPapers() {
    return this.papers.filter(({ rule }) => AuthFieldSettingStore[rule].isRequired);
  }

  /** Whether any picture is required, for one of the two kinds of certificate. */
  get isShowLable() {
    return this.demandedPapers.length > 0;
  }

  private get askedPapers() {
    const other = this.isCardZ ? 'paper' : 'card';
    return this.demandedPapers.filter(({ only }) => only !== other);
  }

  get imageConfig() {
    const { isDetails, privateTips } = this;
    return this.askedPapers.map(({ slot }) => ({ ...slot, canClick: !isDetails, privateTips }));
  }

  /** The reason why the pictures are masked. */
  get privateTips() {
    const { record, isDetails } = this;
    if (!record || !isDetails) return undefined;
    if (!record.isBelongLogin) return `非${this.kind.name}当前归属方，不可查看大图`;
    return AuthFieldSettingStore.DesensitizationData ? '已开启脱敏配置，不可查看大图' : undefined;
  }

  setCardZStatus(isCardZ: boolean) {
    this.pictures.remove(...this.papers.filter(({ only }) => only).map(({ slot }) => slot.name));
    const kind = isCardZ ? Certificate.IdCardAudit : Certificate.BzAudit;
    runInAction(() => Object.assign(this.values, { [this.certificate]: kind }));
  }

  /** Waits for the values that the form fills in by itself. */
  readonly defaults?: () => Promise<unknown>;

  /** The values for the request. */
  protected get valuesToSend() {
    return this.values;
  }

  /** The visible values. If they change after a press, nothing is sent. */
  get shown(): unknown {
    return shownIn(this);
  }

  /** Another user may have corrected this record, or the platform may have certified it. */
  readonly seen = () => {
    const { record, sent, kind } = this;
    const read = record ? () => kind.getDetail(record) : sent && (() => this.findSent(sent));
    return read && seenChanges(read, this.follow, '是否继续保存？');
  };

  /** A new member whose answer was lost or late is in the fleet already. Then this form corrects it. */
  private async findSent(sent: Values) {
    // The user may have gone on with the next member.
    if (this.values[this.identity] !== sent[this.identity]) return;
    const { items } = await this.kind.getList({ search: String(sent[this.identity]), skip: 0, take: 20 });
    for (const row of items) {
      const member = await this.kind.getDetail(row);
      const isSame = this.valuesOf(member)[this.identity] === sent[this.identity];
      // A colleague may have corrected it already. But a certified one with other values is older.
      if (isSame && (member.auditState === AuditState.Auditing || this.isSaved(sent, member))) return member;
    }
  }

  private isSaved(values: Values, member: Member) {
    // The server sets the timestamp, and its record does not contain the promoter's code.
    const { timestamp, code, ...request }: Values & { code?: string } = values;
    return isSaved(request, this.valuesOf(member));
  }

  /** The values were sent, and the platform has certified them already. So there is nothing more to send. */
  private get isCertified() {
    const { record, sent } = this;
    return record?.auditState === AuditState.Audited && !!sent && this.isSaved(this.valuesToSend, record);
  }

  /** Puts the new record into the form. Answers the message about the changes. */
  private readonly follow = (now: Member) => {
    this.record = now;
    this.pictures.keep(now);
    const changes = mergeChanges(this, this.valuesOf(now));
    // This question comes at every press until the user agrees.
    return now.auditState === AuditState.Audited && !this.isCertified
      ? `该${this.kind.name}的认证状态已变为“${now.auditState_Text}”，保存后须重新审核。${changes}`
      : changes;
  };

  submit = (): DealData | undefined => {
    const lack = this.askedPapers.find(({ slot }) => !this.values[slot.name] && !this.isOptional(slot.name));
    if (lack) {
      Toast.info(lack.missing);
      return;
    }
    if (!this.checkParam()) return;
    Toast.loading(this.kind.texts.saving);
    return {
      requestPromise: async () => this.isCertified || this.handIn(),
      dealResponse: () => {
        const { saved } = this.kind.texts;
        if (saved) Toast.success(saved, 1);
        else Toast.hideLoading();
        this.params.refreshCallback?.();
      },
      leadOn: Router.pop,
    };
  };

  remove = (): DealData => {
    Toast.loading('删除中...', 5);
    return {
      requestPromise: () => this.kind.remove([this.record?.id ?? '']),
      dealResponse: () => {
        Toast.success(this.kind.texts.removed);
        this.params.refreshCallback?.('gone');
      },
      leadOn: Router.pop,
    };
  };

  leave() {
    this.isLeft = true;
    this.pictures.leave();
  }

  /** Sends the form. If the server refuses only fields without a visible row, clears them and sends it again. */
  private async handIn(): Promise<unknown> {
    this.sent = { ...this.valuesToSend };
    try {
      return await this.send();
    } catch (reason) {
      if (!(reason as Refusal)?.isUnknown) this.sent = undefined;
      if (!Array.isArray(reason)) throw reason;
      nameFiles(reason, this.papers);
      const rest = reason.filter(this.isForUser);
      if (rest.length === reason.length) throw reason;
      if (rest.length) throw rest;
      return this.handIn();
    }
  }

  /** Whether the user must correct this error. If the field has no visible row, it is cleared here instead. */
  private readonly isForUser = ({ MemberNames: [member = ''] }: ServerValidationError) => {
    const { values, papers, rules, dispensable, askedOnce } = this;
    const name = member.split('.').at(-1)?.toLowerCase();
    const field = (Object.keys(values) as (keyof Values & string)[]).find(key => key.toLowerCase() === name);
    if (!field || askedOnce.includes(field)) return true;
    if (!dispensable.includes(field)) {
      const rule = rules[field] ?? papers.find(({ slot }) => slot.name === field)?.rule;
      if (rule) AuthFieldSettingStore.demand(rule);
      return true;
    }
    const isShown = this.rows.some(row => 'name' in row && row.name === field && !row.hideRow);
    if (isShown || !values[field]) return true;
    runInAction(() => Object.assign(values, { [field]: '' }));
    return false;
  };
}
