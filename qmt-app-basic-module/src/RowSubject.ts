import { createContext } from 'react';

/** The record of the list's row around a button, by a name of its own in the whole app; empty outside of lists. */
export const RowSubject = createContext('');
