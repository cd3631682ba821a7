const fs = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const paths = `<?xml version="1.0" encoding="utf-8"?>
<paths>
  <external-path name="shared" path="." />
  <external-files-path name="sharedata" path="shareData/" />
</paths>
`;

/**
 * The web view hands its photographs to the camera through these paths, the WeChat client its pictures to WeChat. Both
 * packages bring a file of this name, of which the build would keep one; the app's own wins over them.
 */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      fs.mkdirSync(folder, { recursive: true });
      fs.writeFileSync(path.join(folder, 'file_provider_paths.xml'), paths);
      return mod;
    },
  ]);
