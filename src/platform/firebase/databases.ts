// Google's databases are as large as the app. They are one file of their own, which no first picture waits for.
export { changeDocument, deleteDocument, followDocument, readDocument } from './documents';
export { followValue, onConnected } from './liveValues';
