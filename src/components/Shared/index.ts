// Screens import each component by its path: this index would add all of them to the first load.
export { CheckBox } from './CheckBox';
export { CircleCheckBox } from './CircleCheckBox';
export { NewNorvInput } from './NewNorvInput';
export { NorvButton } from './NorvButton';
export { NorvInput } from './NorvInput';
export { RadioButton } from './RadioButton';
export { TextBold } from './TextBold';
