// Screens import each piece by its path: this would bring all of them into the first load.
export { CheckBox } from './CheckBox';
export { CircleCheckBox } from './CircleCheckBox';
export { NewNorvInput } from './NewNorvInput';
export { NorvButton } from './NorvButton';
export { NorvInput } from './NorvInput';
export { RadioButton } from './RadioButton';
export { TextBold } from './TextBold';
