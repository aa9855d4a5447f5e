namespace Engine;

/// <summary>A note for <see cref="Synth.Play"/>: MIDI key and velocity, seconds until it begins and seconds that it is held.</summary>
public readonly record struct SynthNote(int Key, int Velocity, double Delay, double Duration, int Program = 0, bool IsDrum = false);
