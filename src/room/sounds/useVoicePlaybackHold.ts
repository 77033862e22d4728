// TODO: Hold the room's sounds while a recording plays.
export const useVoicePlaybackHold = () => (_isPlaying: boolean) => undefined;
