// The library's own stand-in, for every Jest test.
module.exports = require('react-native-keyboard-controller/jest');
