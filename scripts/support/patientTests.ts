import { configure } from '@testing-library/react-native';

/** A busy machine is slow to answer: what a test waits for may take its time. */
configure({ asyncUtilTimeout: 10_000 });
