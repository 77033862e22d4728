// In development alone, browsers would lose the styles that react-native-web doesn't know: `direction`, for one, which
// Arabic needs.
exports.validate = () => undefined;
