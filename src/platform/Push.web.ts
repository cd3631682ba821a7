const nothing = async () => {};

/** No push client runs in a browser. */
export const Push = { setAlias: nothing, deleteAlias: nothing, stop: nothing, resume: nothing };
