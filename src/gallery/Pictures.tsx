import { action, observable } from 'mobx';
import { observer } from 'mobx-react';

import { getImageUrl, ImageFileType } from '../api/Files';
import { PictureUploader, type StoredPicture } from '../components/pictures/PictureUploader';
import { UploadImageCell } from '../components/pictures/UploadImageCell';
import { Styles } from '../components/Styles';
import { CameraMantleType } from '../enums/AppEnums';
import { DocumentImages } from '../model/DocumentImages';
import { Page } from './Page';
import { Sample } from './Sample';

const form = observable({ front: '', back: '', tickets: [] as StoredPicture[], car: [] as StoredPicture[] });

export const Pictures = observer(() => {
  const slot = (name: 'back' | 'front') => ({
    imageUrl: getImageUrl(ImageFileType.Normal, form[name]),
    callback: action((fileId: string) => {
      form[name] = fileId;
    }),
  });
  return (
    <Page title="图片">
      <Sample name="UploadImageCell：上传后可放大、可删除" style={styles.slots}>
        <UploadImageCell
          {...slot('front')}
          cameraMantleType={CameraMantleType.IDCardFront}
          placeHolderImage={DocumentImages.idcard_front}
          bottomTitle="身份证人像面"
        />
        <UploadImageCell
          {...slot('back')}
          placeHolderImage={DocumentImages.idcard_back}
          bottomTitle="身份证国徽面"
        />
      </Sample>
      <Sample name="UploadImageCell：脱敏、不可删除" style={styles.slots}>
        <UploadImageCell {...slot('front')} privateTips="证件照片已脱敏，不能查看" bottomTitle="驾驶证" />
        <UploadImageCell
          {...slot('front')}
          placeHolderImage={DocumentImages.drive_license}
          canClick={false}
          bottomTitle="行驶证"
        />
      </Sample>
      <Sample name="PictureUploader：最多 4 张" style={styles.row}>
        <PictureUploader
          maxLength={4}
          images={form.tickets}
          onChangeImages={action(images => {
            form.tickets = images;
          })}
        />
      </Sample>
      <Sample name="PictureUploader：最多 1 张" style={styles.row}>
        <PictureUploader
          maxLength={1}
          images={form.car}
          onChangeImages={action(images => {
            form.car = images;
          })}
        />
      </Sample>
    </Page>
  );
});

const styles = Styles.create({
  slots: { flexDirection: 'row', gap: 6, paddingHorizontal: 16, paddingTop: 16 },
  row: { paddingHorizontal: 16, paddingTop: 16 },
});
