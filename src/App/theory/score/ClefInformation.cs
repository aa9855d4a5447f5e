using Engine;

namespace QuenteralMusicalScore;

/// <summary>Clefs as the staff engine needs them: steps counted from the bottom line.</summary>
public static class ClefInformation
{
    public static Picture? getSprite(ClefType clefType) => clefType switch
    {
        ClefType.GClef => Resources.Load<Picture>("InGame/MusicalScoreImage/Tcref"),
        ClefType.FClef => Resources.Load<Picture>("InGame/MusicalScoreImage/Fcref"),
        _ => Unknown.Gives<Picture?>(null, "このClefには対応していません"),
    };

    public static int getClefHeight(ClefType clefType) => clefType switch
    {
        ClefType.GClef => 7,
        ClefType.FClef => 3,
        _ => Unknown.Gives(0, "このClefには対応していません"),
    };

    /// <summary>The note of the bottom line: E above middle C, or the G an octave and a half below it.</summary>
    public static OctaveAndScale getLocation0(ClefType clef) => clef switch
    {
        ClefType.GClef => new(MusicOctave.middle, MusicScale.E),
        ClefType.FClef => new(MusicOctave.down2, MusicScale.G),
        _ => Unknown.Gives(default(OctaveAndScale), "このClefには対応していません。作成してください。"),
    };

    public static int getLocation(ClefType clef, MusicOctave octave, MusicScale scale) =>
        Natural(octave, scale).location - BottomLine(clef).location;

    public static OctaveAndScale getOctaveAndScale(ClefType clef, int location)
    {
        var note = BottomLine(clef).jump(location);
        return new(note.octave, note.scale);
    }

    internal static ScorePitch BottomLine(ClefType clef)
    {
        var (octave, scale) = getLocation0(clef);
        return Natural(octave, scale);
    }

    private static ScorePitch Natural(MusicOctave octave, MusicScale scale) => new(new(scale, AccidentalType.none), octave);
}
