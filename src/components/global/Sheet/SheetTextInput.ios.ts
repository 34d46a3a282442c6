/** On an iPhone, a sheet rises with the keyboard only for an entry of its own. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';
