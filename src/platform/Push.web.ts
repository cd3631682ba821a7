const nothing = async () => {};

/** A browser gets no pushes. */
export const Push = { setAlias: nothing, deleteAlias: nothing, stop: nothing, resume: nothing };
