// A phone has all of the app's code at hand, and reads this part when it needs it.
export {};
