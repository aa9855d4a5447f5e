/// <summary>A note of the title's hidden tune.</summary>
/// <param name="key">Semitones above the tune's C; 0 is a rest.</param>
/// <param name="waitTime">Seconds until the next note.</param>
public readonly record struct PlayMusic(int key, float waitTime);
