import { observer } from 'mobx-react';
import { type ReactNode, useEffect, useRef } from 'react';
import { ActionButton } from '../../components/buttons/ActionButton';
import { DividerLine } from '../../components/DividerLine';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowChange } from '../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../components/forms/FormScroll';
import { BottomBar } from '../../components/frame/BottomBar';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { QualificationImagePicker } from '../../components/pictures/QualificationImagePicker';
import type { MemberDetail, MemberForm } from '../../store/fleet/MemberForm';

interface Props<Values extends { timestamp: string }, Member extends MemberDetail> {
  title: string;
  form: MemberForm<Values, Member>;
  /** Called after each edit. */
  onChange?: (...change: RowChange<Values>) => void;
  /** Shown between the pictures and the rows. */
  statement?: ReactNode;
  /** Shown below the rows. */
  children?: ReactNode;
  /** The app's own keyboard, and the row for which it opens. */
  keyboard?: { row: keyof Values & string; view: ReactNode; close: () => void };
  /** Shown beside the button of a detail page. */
  detailButton?: ReactNode;
}

/** The page with the form of a car or a driver. */
export const MemberPage = observer(
  <Values extends { timestamp: string }, Member extends MemberDetail>({
    title,
    form,
    onChange,
    statement,
    children,
    keyboard,
    detailButton,
  }: Props<Values, Member>) => {
    const rows = useRef<CommonRow<Values>>(null);
    const { isDetails, isCardZ } = form;
    const typedRow = keyboard?.row;
    useEffect(() => {
      if (typedRow) rows.current?.show(typedRow);
    }, [typedRow]);
    return (
      <>
        <NavigationBar title={title} onBack={keyboard?.close} />
        <FormScroll>
          {form.isShowLable && (
            <QualificationImagePicker
              pictures={form.pictures}
              imageConfig={form.imageConfig}
              isNotShowTitle={isDetails}
              isSupportCardZ={!isDetails && form.isOpenCardZAuth}
              cardZStatus={isCardZ}
              cardZCallBack={chosen => form.setCardZStatus(chosen)}
            />
          )}
          {statement}
          <DividerLine thickness={8} />
          <CommonRow
            ref={rows}
            array={form.rows}
            values={form.values}
            editable={!isDetails}
            firstRows={form.isShowLable ? 5 : undefined}
            valueChangedHandler={onChange}
          />
          {children}
        </FormScroll>
        {keyboard?.view}
        <BottomBar>
          {isDetails ? (
            <>
              {detailButton}
              <ActionButton type="main" text="移除" action={form.remove} />
            </>
          ) : (
            <ActionButton
              type="main"
              text="保存"
              subject={form.subject}
              form={rows}
              input={() => form.shown}
              defaults={form.defaults}
              seen={form.seen}
              action={form.submit}
            />
          )}
        </BottomBar>
      </>
    );
  },
);
