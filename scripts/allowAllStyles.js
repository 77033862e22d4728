// Replaces react-native-web's style check, which only runs in development. It would remove styles that it doesn't know,
// such as `direction`, which Arabic needs.
exports.validate = () => undefined;
