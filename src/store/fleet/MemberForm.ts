import { observable, runInAction } from 'mobx';
import type { ServerValidationError } from '../../api/Refusal';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { CarBzOrIdCardAuditEunm as Certificate } from '../../enums/AuthEnums';
import type { DealData } from '../../model/actions/DealData';
import { FormPictures, type KeptFields } from '../../model/pictures/FormPictures';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { type AuthFieldName, AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { namePictures } from '../auth/namePictures';
import { seenNews, takeOver } from '../auth/othersWork';
import type { FleetKind, FormParams } from './FleetKind';

export interface MemberPaper<Values> extends AskedPicture<Values> {
  /** Goes with the IC card alone, or with the paper certificate alone. */
  only?: 'card' | 'paper';
}

export interface MemberDetail {
  id: string;
  isBelongLogin: boolean;
  auditState_Text: string;
}

/** One open form with the papers of a car or a driver: of a new one, to be corrected, or to be looked at. */
export abstract class MemberForm<Values extends { timestamp: string }, Member extends MemberDetail> {
  readonly values: Values;
  readonly pictures: FormPictures<Values>;
  protected isLeft = false;
  protected filling: Promise<unknown> = Promise.resolve();
  /** The record as the user knows it. */
  private known?: Member;
  /** New members that turned out to be in the fleet already, by plate or phone number. */
  private readonly met = new Map<string, Member>();
  /** What was sent last. */
  private attempt?: Values;

  constructor(
    private readonly kind: Omit<FleetKind<never, Member>, 'getList' | 'idOf'>,
    private readonly valuesOf: (member?: Member) => Values,
    private readonly params: FormParams<Member>,
    kept: KeptFields<Values>,
  ) {
    this.known = params.data;
    this.values = observable(valuesOf(params.data));
    this.pictures = new FormPictures(this.values, (...document) => this.read(...document), kept);
    if (params.data) this.pictures.keep(params.data);
  }

  /** The field that says which kind of certificate is handed in. */
  protected abstract readonly certificate: keyof Values;
  protected abstract readonly papers: readonly MemberPaper<Values>[];
  /** The rules of the fields that are typed. */
  protected abstract readonly rules: Partial<{ [Field in keyof Values]: AuthFieldName }>;
  /** Fields that a picture may have filled though no row shows them: what the server refuses there is emptied. */
  protected abstract readonly dispensable: readonly (keyof Values)[];
  /** Fields that stay optional for later members though the server has refused this one without them. */
  protected abstract readonly askedOnce: readonly (keyof Values)[];

  /** The user may choose between IC card and paper certificate. */
  abstract get isOpenCardZAuth(): boolean;
  abstract get rows(): RowConfig<Values>[];
  protected abstract read(...document: ReadDocument): Partial<Values> | undefined;
  /** Tests what the rows cannot, and says what is wrong. */
  protected abstract checkParam(): boolean;
  protected abstract send(): Promise<unknown>;
  /** The plate or phone number, by which a new member can be found. */
  protected abstract get identity(): string;
  /** Loads the choices of the wheels. */
  abstract loadChoices(): void;

  /** Runs when a wheel without choices is pressed. */
  readonly askAgain = () => {
    Toast.fail('暂无数据');
    this.loadChoices();
  };

  /** Whether a picture may be missing though the rules ask for it. */
  protected isOptional(_picture: string) {
    return false;
  }

  /** The record that is shown or corrected. */
  get data() {
    return this.params.data;
  }

  /** A new member that was sent without an answer is looked for in the next form too. */
  get subject() {
    return `fleet/${this.data?.id ?? this.kind.name}`;
  }

  /** The IC card is handed in, in place of the paper certificate. */
  get isCardZ() {
    return this.values[this.certificate] === Certificate.IdCardAudit;
  }

  get isDetails() {
    return !!this.params.isDetails;
  }

  private get demandedPapers() {
    return this.papers.filter(({ rule }) => AuthFieldSettingStore[rule].isRequired);
  }

  /** The record that is corrected; none for a new member. */
  protected get member() {
    return this.known ?? this.met.get(this.identity);
  }

  /** What is stored: fields that no row shows go back as they are. */
  protected get stored() {
    return this.valuesOf(this.member);
  }

  /** Some picture is asked for, if only with the other kind of certificate. */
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

  /** Why the pictures of a detail page are masked. */
  get privateTips() {
    const { data, isDetails } = this;
    if (!data || !isDetails) return undefined;
    if (!data.isBelongLogin) return `非${this.kind.name}当前归属方，不可查看大图`;
    return AuthFieldSettingStore.DesensitizationData ? '已开启脱敏配置，不可查看大图' : undefined;
  }

  setCardZStatus(isCardZ: boolean) {
    this.pictures.remove(...this.papers.filter(({ only }) => only).map(({ slot }) => slot.name));
    const kind = isCardZ ? Certificate.IdCardAudit : Certificate.BzAudit;
    runInAction(() => Object.assign(this.values, { [this.certificate]: kind }));
  }

  /** Ends when nothing comes into the form by itself any more. */
  readonly defaults = () => this.filling;

  /** What is handed in, but for what the platform adds. */
  get input(): Values {
    return this.values;
  }

  /** While a record is corrected here, others may correct it too, and the platform may certify it. */
  readonly seen = (isDoubtful = false) => {
    const { data, kind } = this;
    if (data)
      return seenNews(
        () => kind.getDetail(data),
        now => (isDoubtful && this.isAsSent(now) ? '' : this.learn(now)),
        '是否继续保存？',
      );
    // Only an attempt without an answer can have stored a new member.
    if (!isDoubtful) return undefined;
    return seenNews(
      () => kind.find(this.identity),
      now => (this.isAsSent(now) ? '' : this.meet(now)),
      '是否以填写的内容更新？',
    );
  };

  /** The new member is corrected from now on: the platform takes no second one with this plate or phone number. */
  private meet(member: Member) {
    this.met.set(this.identity, member);
    this.pictures.keep(member);
    runInAction(() => Object.assign(this.values, { timestamp: this.stored.timestamp }));
    return `${this.kind.name}${this.identity}已在车队中，`;
  }

  /** Takes a newer record into the form and answers what the user should know of it. */
  private learn(now: Member) {
    const { name } = this.kind;
    const before = this.known;
    this.known = now;
    this.pictures.keep(now);
    const { values, rows, papers } = this;
    const corrected = takeOver({ values, rows, papers }, this.valuesOf(before), this.valuesOf(now));
    // A user who has not gone on with this is asked again.
    const isAudited = now.auditState_Text !== this.data?.auditState_Text;
    return isAudited
      ? `该${name}的认证状态已变为“${now.auditState_Text}”，保存后须重新审核。${corrected}`
      : corrected;
  }

  /** Whether the last attempt was carried out though nobody has said so. */
  private readonly findAttempt = async () => {
    const { data, kind } = this;
    const member = data ? await kind.getDetail(data) : await kind.find(this.identity);
    return (member && this.isAsSent(member)) || undefined;
  };

  private isAsSent(member: Member) {
    const { attempt, input } = this;
    if (!attempt) return false;
    const stored = this.valuesOf(member);
    const { timestamp, ...fields } = stored;
    const isSame = Object.keys(fields).every(
      // The promoter's code is no part of the record.
      field => field === 'code' || stored[field as keyof Values] === input[field as keyof Values],
    );
    return isSame && timestamp !== attempt.timestamp;
  }

  submit = (): DealData | undefined => {
    const lack = this.askedPapers.find(({ slot }) => !this.values[slot.name] && !this.isOptional(slot.name));
    if (lack) {
      Toast.info(lack.missing);
      return;
    }
    if (!this.checkParam()) return;
    Toast.loading(this.kind.texts.saving);
    return {
      requestPromise: () => this.handIn(),
      lookUp: this.findAttempt,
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
      requestPromise: () => this.kind.remove([this.data?.id ?? '']),
      dealResponse: () => {
        Toast.success(this.kind.texts.removed);
        this.params.refreshCallback?.();
      },
      leadOn: Router.pop,
    };
  };

  leave() {
    this.isLeft = true;
    this.pictures.leave();
  }

  /** Sends the form. Where the server refuses only values that no row shows, they are emptied and it is sent again. */
  private async handIn(): Promise<unknown> {
    this.attempt = { ...this.values };
    try {
      return await this.send();
    } catch (reason) {
      if (!Array.isArray(reason)) throw reason;
      namePictures(reason, this.papers);
      const rest = reason.filter(this.isForUser);
      if (rest.length === reason.length) throw reason;
      if (rest.length) throw rest;
      return this.handIn();
    }
  }

  /** Whether the user has to see to a fault. If not, it lay in a value that no row shows, which is emptied here. */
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
