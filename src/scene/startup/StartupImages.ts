import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

export const StartupImages = pictureTable({
  updaye_header: require('../../assets/common/updaye_header.png'),
  close_line: require('../../assets/common/close_line.png'),
  update_progress: require('../../assets/common/update_progress.png'),
});
