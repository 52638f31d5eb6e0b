// Stands in for the device in every Jest test: the shopper keeps the position to themselves.
const refused = { status: 'denied', granted: false, canAskAgain: false };

export const Accuracy = { Low: 2 };
export const getForegroundPermissionsAsync = async () => refused;
export const requestForegroundPermissionsAsync = async () => refused;
export const getCurrentPositionAsync = () => Promise.reject(new Error('Not authorized'));
