Object.assign(global, global.nodeHttp);
