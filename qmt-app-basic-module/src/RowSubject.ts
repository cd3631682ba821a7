import { createContext } from 'react';

/** Names the record of a list row, uniquely in the whole app, for the buttons in this row. Empty outside of lists. */
export const RowSubject = createContext('');
