/*
 * Pairs an octave with a letter, whose enum values add up to a MIDI number.
 */
namespace QuenteralMusicalScore;

public readonly record struct OctaveAndScale(MusicOctave octave, MusicScale scale)
{
    /// <summary>
    /// Middle octave and A give 5 * 12 + 9 = 69.
    /// </summary>
    public int pitch => (int)octave * 12 + (int)scale;
}
