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
 * Allows the web view to exchange photos with the camera, and the WeChat client to give pictures to WeChat. Each
 * package has a file of this name with its own paths, and the build would keep only one. So the app's file has the
 * paths of both.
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
