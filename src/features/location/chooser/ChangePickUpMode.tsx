/*
 * Draws the question about the pick-up mode, with everything in it supplied by usePickUpModes.
 */
import { PillQuestion } from '../PillQuestion';
import { usePickUpModes } from './usePickUpModes';

export const ChangePickUpMode = () => <PillQuestion {...usePickUpModes()} />;
