/*
 * Shows the picture widgets around one observable form. Two pickers for the sides of an ID card
 * work on the same FormPictures object, which is tied to the form and to a function that
 * translates recognised text into form fields. The rows below the first picker edit these fields
 * too. The two uploaders keep their own lists in the form and replace them as a whole on each
 * change.
 */
import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import { PictureUploader, type StoredPicture } from '../components/pictures/PictureUploader';
import { QualificationImagePicker } from '../components/pictures/QualificationImagePicker';
import { Styles } from '../components/Styles';
import { CameraMantleType, OcrTyle } from '../enums/AppEnums';
import { DocumentImages } from '../model/DocumentImages';
import { FormPictures } from '../model/pictures/FormPictures';
import { Page } from './Page';
import { Sample } from './Sample';

/**
 * The names must match those used below: front and back are the names in the image configs, name
 * and endDate those of the input rows. The empty arrays need their casts, as they say nothing
 * about their elements.
 */
const form = observable({
  front: '',
  back: '',
  name: '',
  endDate: '',
  tickets: [] as StoredPicture[],
  car: [] as StoredPicture[],
});
/**
 * Maps what was read from a picture to fields of the form. The result depends on the side: the
 * front gives the name, the back gives the end of validity, and any other kind gives nothing.
 */
const pictures = new FormPictures(form, (kind, fields) => {
  if (kind === OcrTyle.IdcardFront) return { name: fields.name };
  // The recognised field is called valid_to, the form's field endDate, so it can't be passed on
  // unchanged.
  if (kind === OcrTyle.IdcardBack) return { endDate: fields.valid_to };
});
/**
 * The const assertion keeps the name as the literal 'front'. The second picker spreads this config
 * and overrides the caption and canClick, but keeps the name, so both pickers refer to the same
 * form field.
 */
const front = {
  name: 'front',
  ocrType: OcrTyle.IdcardFront,
  cameraMantleType: CameraMantleType.IDCardFront,
  placeHolderImage: DocumentImages.idcard_front,
  bottomTitle: '身份证人像面',
} as const;
const back = {
  name: 'back',
  ocrType: OcrTyle.IdcardBack,
  cameraMantleType: CameraMantleType.IDCardBack,
  placeHolderImage: DocumentImages.idcard_back,
  bottomTitle: '身份证国徽面',
} as const;

/**
 * The observer is needed because the render reads form.tickets and form.car: without it, a new
 * array in the form would not draw the uploaders again.
 */
export const Pictures = observer(() => {
  const [isCardZ, setIsCardZ] = useState(false);
  return (
    <Page title="图片">
      <Sample name="QualificationImagePicker：读出的内容填入表单">
        <QualificationImagePicker
          pictures={pictures}
          imageConfig={[front, back]}
          isSupportCardZ
          cardZStatus={isCardZ}
          cardZCallBack={setIsCardZ}
        />
        <CommonRow
          values={form}
          array={[
            { rowType: 'input', name: 'name', label: '姓名' },
            { rowType: 'input', name: 'endDate', label: '有效期至' },
          ]}
        />
      </Sample>
      <Sample name="QualificationImagePicker：脱敏、不可删除">
        <QualificationImagePicker
          pictures={pictures}
          imageConfig={[
            { ...front, privateTips: '证件照片已脱敏，不能查看', canClick: false, bottomTitle: '脱敏' },
            { ...back, canClick: false, bottomTitle: '只读' },
          ]}
        />
      </Sample>
      <Sample name="PictureUploader：最多 4 张" style={styles.row}>
        <PictureUploader
          maxLength={4}
          images={form.tickets}
          onChangeImages={action(images => {
            // Wrapped in an action because MobX expects observable state to change only inside
            // one.
            form.tickets = images;
          })}
        />
      </Sample>
      <Sample name="PictureUploader：最多 1 张" style={styles.row}>
        <PictureUploader
          maxLength={1}
          images={form.car}
          onChangeImages={action(images => {
            // Still an array, although maxLength allows just one picture.
            form.car = images;
          })}
        />
      </Sample>
    </Page>
  );
});

/**
 * paddingTop takes precedence over the paddingVertical of Sample, so the box has 16 above its
 * content and 12 below.
 */
const styles = Styles.create({
  row: { paddingHorizontal: 16, paddingTop: 16 },
});
